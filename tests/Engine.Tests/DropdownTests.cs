/*
 * Builds a dropdown with a hidden list template, opens it and picks an entry, checking the
 * caption, the copied list and the reported indexes on the way.
 */
namespace Pavik.Engine.Tests;

public sealed class DropdownTests : IDisposable
{
    private readonly TestRun testRun = new();

    public void Dispose() => testRun.Dispose();

    [Fact]
    public void ADropdownOpensItsListFromATemplateAndTakesTheChoice()
    {
        var canvas = new SceneObject("canvas", hasRect: true);
        canvas.AddComponent<Canvas>();
        var dropdown = new SceneObject("dropdown", canvas.Transform, hasRect: true).AddComponent<Dropdown>();
        dropdown.CaptionText = new SceneObject("caption", dropdown.Transform, hasRect: true).AddComponent<Text>();
        var list = new SceneObject("list", dropdown.Transform, hasRect: true);
        list.AddComponent<VerticalLayoutGroup>();
        // Anchored across the bottom edge of the dropdown: the width follows the dropdown and the
        // height is 300, which gives the 100 by 300 checked below.
        list.RectTransform.AnchorMin = Vector2.Zero;
        list.RectTransform.AnchorMax = new Vector2(1, 0);
        list.RectTransform.SizeDelta = new Vector2(0, 300);
        new SceneObject("item", list.Transform, hasRect: true).AddComponent<Toggle>().AddComponent<Text>();
        list.SetActive(false);
        dropdown.ListTemplate = list;
        var told = new List<int>();
        dropdown.Changed.Add(told.Add);
        dropdown.Options = ["easy", "normal", "hard"];
        dropdown.SelectedIndex = 1;
        Assert.Equal("normal", dropdown.CaptionText.Content);

        dropdown.Open();
        // The opened list hangs below "Blocker" in the canvas, not below the dropdown, yet it must
        // appear exactly where the template lies.
        var shown = canvas.Transform.Find("Blocker/list")!;
        var items = shown.SceneObject.GetComponentsInChildren<Toggle>();
        Assert.Equal(["easy", "normal", "hard"], items.Select(item => item.GetComponent<Text>()!.Content));
        Assert.Equal([false, true, false], items.Select(item => item.IsOn));
        Assert.Equal(list.Transform.Position, shown.Position);
        Assert.Equal(new Vector2(100, 300), ((RectTransform)shown).Rect.Size);

        items[2].IsOn = true;
        Assert.False(dropdown.IsOpen);
        // The 1 comes from setting SelectedIndex in code, which is reported just like a choice in
        // the list.
        Assert.Equal([1, 2], told);
        Assert.Equal("hard", dropdown.CaptionText.Content);
    }
}
