/*
 * Checks what a clone takes over from its source and when a graphic stops sharing its material.
 * The first test fills the nested Sample component, clones the object that holds it and compares
 * the copy field by field. The second writes through OwnMaterial, then clones the image. Both
 * build their own objects while the TestRun of the test instance is alive.
 */
namespace Pavik.Engine.Tests;

public sealed class CloneTests : IDisposable
{
    private readonly TestRun testRun = new();

    public void Dispose() => testRun.Dispose();

    [Fact]
    public void ACloneCopiesTheFieldsThatATemplateCanSet()
    {
        // This object lies beyond the hierarchy of source, so the copy must keep pointing at it,
        // while references to child must move to the copied child.
        var outside = new SceneObject("outside");
        var source = new SceneObject("source");
        var child = new SceneObject("child", source.Transform);
        child.Transform.LocalPosition = new Vector3(1, 2, 3);
        var original = source.AddComponent<Sample>();
        original.Number = 5;
        original.SetPrivateText("set");
        original.Inside = child;
        original.Outside = outside;
        original.Parts.Add(child.Transform);
        // Entry is marked as a TemplateRecord, so the copy gets a new Entry whose Target leads to
        // the copied Sample instead of original.
        original.Records = [new Entry { Text = "one", Target = original }];
        original.RuntimeNumber = 9;

        var copy = source.Clone().GetComponent<Sample>()!;

        Assert.Equal(5, copy.Number);
        Assert.Equal("set", copy.PrivateText);
        Assert.Same(copy.Transform.Find("child")!.SceneObject, copy.Inside);
        Assert.Same(outside, copy.Outside);
        Assert.Same(copy.Inside!.Transform, Assert.Single(copy.Parts));
        Assert.NotSame(original.Records[0], copy.Records[0]);
        Assert.Equal("one", copy.Records[0].Text);
        Assert.Same(copy, copy.Records[0].Target);
        Assert.Equal(0, copy.RuntimeNumber);
        Assert.Equal(new Vector3(1, 2, 3), copy.Inside.Transform.LocalPosition);
    }

    [Fact]
    public void AGraphicsOwnMaterialIsNotShared()
    {
        var shared = new Material("shared", ShaderNames.HoleMask);
        var image = new SceneObject("image", hasRect: true).AddComponent<Image>();
        image.Material = shared;
        // Going through OwnMaterial gives the image a separate material, so the value must not
        // reach shared. A clone of the image still starts with shared.
        image.OwnMaterial.ShaderValues.SetFloat("_GType", 2);
        Assert.False(shared.ShaderValues.Has("_GType"));
        Assert.Same(image.OwnMaterial, image.Material);
        Assert.Same(shared, image.SceneObject.Clone().GetComponent<Image>()!.Material);
    }

    private sealed class Sample : Component
    {
        public int Number;
        public SceneObject? Inside;
        public SceneObject? Outside;
        public List<Transform> Parts = [];
        public Entry[] Records = [];
        [NotInTemplate] public int RuntimeNumber;
        [TemplateField] private string privateText = "";

        public string PrivateText => privateText;

        public void SetPrivateText(string value) => privateText = value;
    }

    [TemplateRecord]
    private sealed class Entry
    {
        public string Text = "";
        public Sample? Target;
    }
}
