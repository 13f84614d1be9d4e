namespace Proj_pavik;

/// <summary>Shows something that is asked for, and whether it is done.</summary>
public sealed class EvaluateTip : Component
{
    public Image? Icon_Tip;
    public Image? Img_Tip;
    public Text? Txt_Tip;

    public void SetSprite(string name) { }

    public void SetText(string text) { }

    public void SetText(int current, int target) { }

    public void SetCompleteState(bool isDone) { }

    /// <summary>Shows the state anew.</summary>
    public void OnShow(bool isDone = false) { }
}
