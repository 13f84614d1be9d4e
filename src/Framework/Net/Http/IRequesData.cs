namespace Ferrox.Net;

/// <summary>Marks what is sent to a service as JSON: its public fields by exact name, in the order of the source.</summary>
public interface IRequesData;
