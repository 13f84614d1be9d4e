namespace Ferrox;

/// <summary>A node of a model and the name that code knows it by.</summary>
[TemplateRecord]
public sealed class ModelOutletInfo
{
    public string NodeName = "";
    public Transform? transform;
}
