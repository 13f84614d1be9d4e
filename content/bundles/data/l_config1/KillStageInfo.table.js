// How long a kill streak stays open after its first kill, its second and so on, in milliseconds.

export default range(1, 20).map(id => ({ id, stageTime: 3000 - 75 * id }));
