// The fields of the wheel on the victory screen. The pointer hurries over the good ones.

export default [2, 3, 2, 5, 2, 3, 2].map((Nums, i) => ({ id: i + 1, Nums, waitTime: Nums === 5 ? [0.05, 0.07] : Nums === 3 ? [0.08, 0.11] : [0.12, 0.16] }));
