// The fields of the wheel on the victory screen.

export default wheelFields.map((Nums, i) => ({ id: i + 1, Nums, waitTime: wheelStays[Nums] }));
