namespace Proj_pavik;

/// <summary>One view of a boss by the names of its parts.</summary>
[TemplateRecord]
public sealed class ShowStrData
{
    public string[] showArray = [];
    public string[] HideArray = [];
}
