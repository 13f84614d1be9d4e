namespace Proj_pavik.UI.MainMenu;

/// <summary>A pilot in <see cref="PilotBookUI"/>, pale if the player doesn't have this pilot yet. A tap opens the details.</summary>
public sealed class PilotItem : BaseItem
{
    private static readonly Color UnownedNameColor = Color.FromBytes(120, 150, 150);
    private static readonly Color OwnedNameColor = Color.FromBytes(210, 243, 255);

    private PilotShowConfig? pilot;

    /// <param name="row">The pilot, or null to hide the cell.</param>
    public void SetData(PilotShowConfig? row)
    {
        pilot = row;
        gameObject.SetActive(row is not null);
        if (row is null)
            return;
        var isOwned = PilotControl.I.CheckOwnPilot(row.id);
        Get<LargeDrawing>("Img_Pilot").Show(row, isOwned);
        Get<Image>("Img_Rank").SetSpriteAuto($"wb_{row.Rare}");
        Get<Image>("Img_Rank").Color = isOwned ? Color.White : LargeDrawingExtensions.UnownedColor;
        Get<Text>("Txt_PilotName").Content = LangText.GetText(row.PilotName);
        Get<Text>("Txt_PilotName").Color = isOwned ? OwnedNameColor : UnownedNameColor;
    }

    /// <param name="name">The position of the name inside the cell.</param>
    public void SetPos(Vector3 cell, Vector3 name)
    {
        transform.LocalPosition = cell;
        Get("Content").Transform.LocalPosition = name;
    }

    protected override void Awake() => Get<Button>("Img_Pilot").AddClick(() => FerroxEntry.GetModule<UIModule>().Show<PilotInfoUI>(pilot));
}
