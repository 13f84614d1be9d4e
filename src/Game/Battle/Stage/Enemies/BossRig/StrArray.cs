namespace Proj_pavik;

/// <summary>The colliders of one phase by their names.</summary>
[TemplateRecord]
public sealed class StrArray
{
    public string[] strs = [];
}
