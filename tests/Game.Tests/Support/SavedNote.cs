namespace Pavik.Game.Tests;

/// <summary>A data manager that holds one text and loads it when it begins.</summary>
[ModelRegister("Pavik_test")]
public sealed class SavedNote : DataManagerBase
{
    public string Text { get; set; } = "";

    public override void OnInit() => UpdataData(fromServer: true);

    public override void OnSave() => SaveLocalData(Text);

    public override void OnRelease() => Text = "released";

    protected override void UpdateDataCallBack(string text) => Text = text;
}
