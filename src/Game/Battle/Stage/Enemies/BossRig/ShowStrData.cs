namespace Proj_pavik;

/// <summary>One look of a boss, as the names of the parts that it shows and hides.</summary>
[TemplateRecord]
public sealed class ShowStrData
{
    public string[] showArray = [];
    public string[] HideArray = [];
}
