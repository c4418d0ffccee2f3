/** Types of network that a phone reports. Their texts are "net_type_0" to "net_type_5". */
export const NetType = { NET_NO: 0, NET_WIFI: 1, NET_2G: 2, NET_3G: 3, NET_4G: 4, NET_YES: 5 } as const;
