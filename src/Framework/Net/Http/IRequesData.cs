namespace Ferrox.Net;

/// <summary>Marks classes that are sent to a service as JSON. The JSON has their public fields with exactly these names, in the order of the source code.</summary>
public interface IRequesData;
