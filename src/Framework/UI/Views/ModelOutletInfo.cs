namespace Ferrox;

/// <summary>A node of a model, and the name with which code finds it.</summary>
[TemplateRecord]
public sealed class ModelOutletInfo
{
    public string NodeName = "";
    public Transform? transform;
}
