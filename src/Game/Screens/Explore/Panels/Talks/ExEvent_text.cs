namespace Proj_pavik.UI.MainMenu;

/// <summary>The panel for an event that has only a text and one answer.</summary>
public sealed class ExEvent_text : IEventBase_New
{
    public Button btn_go = null!;
    public Text txt_des = null!;
    public Text txt_btn = null!;

    public override void InitEvent(ExEvent row)
    {
        base.InitEvent(row);
        txt_des.Content = LangText.GetText(row.Des);
        txt_btn.Content = GetAnswerText(row.option1);
    }

    protected override void OnCreated() => btn_go.AddClick(BtnGoOnclick);

    private void BtnGoOnclick() => Answer(exEvent.option1);
}
