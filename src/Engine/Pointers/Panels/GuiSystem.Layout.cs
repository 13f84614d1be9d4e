/*
 * Answers the calls of panels with fixed results. The Begin methods return a GuiScope of this
 * system, so a using block ends in EndContainer, which does nothing here. Controls hand back the
 * value they were given, and the pointer queries return false or default.
 */
namespace Pavik.Engine;

internal sealed partial class GuiSystem
{
    public GuiSkin Skin { get; set; } = GuiSkin.Usual;
    public float Scale { get; set; } = 1;
    public Rect LastArea => default;
    public Vector2 PointerPosition => default;
    public bool IsPointerDown => false;
    public bool PointerWentDown => false;
    public GuiScope BeginWindow(int number, Rect area, string title) => new(this);
    public Vector2 Dragged(Rect strip) => default;
    public GuiScope BeginArea(Rect area, GuiStyle? style) => new(this);
    public GuiScope BeginRow(GuiStyle? style, GuiSize size) => new(this);
    public GuiScope BeginColumn(GuiStyle? style, GuiSize size) => new(this);
    /// <summary>
    /// Leaves the caller's position as it is, though it comes by reference.
    /// </summary>
    public GuiScope BeginScroll(ref Vector2 position, ScrollAxes axes, GuiSize size) => new(this);
    public void EndContainer() { }
    public void AddSpace(float length) { }
    public void AddFlexibleSpace() { }
    public bool AddRepeatButton(GuiContent content, GuiStyle? style, GuiSize size) => false;
    public bool AddToggle(bool isOn, GuiContent content, GuiStyle? style, GuiSize size) => isOn;
    public int AddChoice(int chosen, string[] texts, int columns, GuiStyle? style, GuiSize size) => chosen;
    public float AddSlider(float value, float least, float most, GuiSize size) => value;
    public string AddTextField(string text, GuiStyle? style, GuiSize size) => text;
}
