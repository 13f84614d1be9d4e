namespace Proj_pavik.UI.MainMenu;

/// <summary>One of the player's ships, in a list from which the player selects one.</summary>
public sealed class ChooseShipItem : BaseItem
{
    public Action<ChooseShipItem>? onClick;

    public SelectComponent selectComponent { get; private set; } = null!;

    public void InitItem(UserShipData ship)
    {
        ShowRect(false);
        selectComponent.OnSelected = ShowRect;
        if (ship.GetShipShowData() is not { } row)
            return;
        Get<Image>("shipImg").SetSpriteAuto(row.icon);
        Get<Image>("img_rare").SetSpriteAuto(StrConst.GetShipRare(row.Rare));
    }

    /// <summary>Shows or hides the ring around the ship, which marks it as selected.</summary>
    public void ShowRect(bool isShown) => Get("RectImg").SetActive(isShown);

    /// <summary>Shows or hides the label that tells whether the ship flies first or waits.</summary>
    public void ShowTag(bool isShown, bool isMain)
    {
        var tag = Get<Text>("LeftTopText");
        tag.Transform.Parent!.SceneObject.SetActive(isShown);
        tag.Content = LangText.GetText(isMain ? "MainShip" : "OtherShip");
    }

    public override void Dispose()
    {
        onClick = null;
        base.Dispose();
    }

    protected override void Awake()
    {
        selectComponent = gameObject.GetComponent<SelectComponent>()!;
        gameObject.AddClick(() => onClick?.Invoke(this));
    }
}
