namespace Pavik.Engine;

/// <summary>One bundle of a build and the bundles that its assets refer to.</summary>
[TemplateRecord]
public sealed class BundleDependencies
{
    public string Name = "";
    public bool IsVariant;
    public string[] Needs = [];
}
