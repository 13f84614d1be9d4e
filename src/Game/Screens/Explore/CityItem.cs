namespace Proj_pavik.UI.MainMenu;

/// <summary>A city on the map to explore.</summary>
public sealed class CityItem : BaseItem
{
    /// <summary>Called when the player clicks the city.</summary>
    public Action<CityItem>? onClick;

    /// <summary>Returns the position of the city on the map.</summary>
    public static Vector2 GetMapPosition(ExploreMapCity city) => new(city.posX + city.offsetX, city.posY + city.offsetY);

    public void SetData(ExploreMapCity city)
    {
        rectTransform.AnchoredPosition = GetMapPosition(city);
        Get<Text>("Text_cityName").Content = LangText.GetText(city.name);
        Get<Image>("Picture").SetSpriteAuto(city.name);
    }

    public override void Dispose()
    {
        base.Dispose();
        onClick = null;
    }

    protected override void Awake() => gameObject.AddClick(() => onClick?.Invoke(this));
}
