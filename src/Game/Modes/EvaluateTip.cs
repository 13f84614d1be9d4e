/*
 * Turns a done flag into a sprite and a text colour, and skips parts that are null. The last flag
 * is remembered, so repeated calls cost nothing until it changes or OnShow runs.
 */
namespace Proj_pavik;

/// <summary>Shows a condition, and whether the player has fulfilled it.</summary>
public sealed class EvaluateTip : Component
{
    private const string DoneSpriteName = "di_renwuwc";
    private const string UndoneSpriteName = "di_renwuwwc";

    private static readonly Color DoneColor = Color.FromBytes(45, 255, 94);
    private static readonly Color UndoneColor = Color.FromBytes(153, 182, 216);

    public Image? Icon_Tip;
    public Image? Img_Tip;
    public Text? Txt_Tip;

    private bool isComplete;

    public void SetSprite(string name) => Icon_Tip?.SetSpriteAuto(name, false);

    public void SetText(string text) => Txt_Tip?.Content = text;

    public void SetText(int current, int target) => SetText(OwnedCountFormatter.Format(current, target));

    public void SetCompleteState(bool isDone)
    {
        // The field starts as false, so a first call with false leaves the sprite and colour
        // untouched.
        if (isDone == isComplete)
            return;
        isComplete = isDone;
        Img_Tip?.SetSpriteAuto(isDone ? DoneSpriteName : UndoneSpriteName, false);
        Txt_Tip?.Color = isDone ? DoneColor : UndoneColor;
    }

    /// <summary>Shows whether the condition is fulfilled, even if this has not changed.</summary>
    public void OnShow(bool isDone = false)
    {
        // Storing the opposite gets past the equality check in SetCompleteState, which then stores
        // the real value.
        isComplete = !isDone;
        SetCompleteState(isDone);
    }
}
