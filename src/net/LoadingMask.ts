export const LoadingMask = { show(_showLoading: boolean, _rotated: boolean): void {}, hide(): void {} };
