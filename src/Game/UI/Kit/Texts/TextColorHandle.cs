namespace Proj_pavik;

/// <summary>Switches a text between several states, each with its own colours, words and picture. The template contains the states.</summary>
public sealed class TextColorHandle : Component
{
    public Text TargetText = null!;
    public MyOutline TargetOutline = null!;
    public List<TextState> textStates = [];
    public int NowStateID;

    public void SetText(string text) => TargetText.Content = text;

    /// <summary>Switches to the state with this id. If there is none, nothing changes.</summary>
    public void SetState(int id)
    {
        if (textStates.Find(state => state.StateId == id) is not { } state)
            return;
        NowStateID = id;
        TargetText.Color = state.TextColor;
        if (state.TextKey.Length > 0)
            TargetText.Content = LangText.GetText(state.TextKey);
        TargetOutline.OutlineColor = state.OutLineColor;
        TargetOutline.OutlineWidth = state.OutLineWidth;
        if (state.ImgName.Length > 0)
            state.ChangeImg?.SetSpriteAuto(state.ImgName);
    }
}
