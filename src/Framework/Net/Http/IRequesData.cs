namespace Ferrox.Net;

/// <summary>Marks classes that are sent to a service as JSON: their public fields by name, in the order of the source code.</summary>
public interface IRequesData;
