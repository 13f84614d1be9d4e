namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows one reward with its picture, count and rarity. A click opens its details.</summary>
public sealed partial class BoxRewardItem : BaseItem
{
    private const int FallbackItemId = 1001;
    private const int MinRareRarity = 4;
    private const float RevealSeconds = 0.1f;
    private const float LandingSeconds = 0.2f;
    private const float LandingScale = 1.35f;
    private const string DefaultGlowPath = "Effect/Scene/pavik_eff_putongtubiao";
    private const string RareGlowPath = "Effect/Scene/pavik_eff_gaojitubiao";

    private static readonly Vector2 CornerImagePosition = new(56, 60);

    private STRItem? itemRow;
    private bool showName;
    private ItemSource sourceKind;
    private Equipment? tableEquipment;
    private string iconSprite = "";
    private SceneObject? glow;
    private int glowRequestVersion;
    private bool clickEnabled = true;
    private Image? cornerImage;

    private SceneObject iconNode = null!;
    private SceneObject obtainedIcon = null!;
    private SceneObject mask = null!;
    private SceneObject suitBackground = null!;
    private Transform glowParent = null!;
    private KitCell cell = null!;
    private Image frameImage = null!;
    private Image iconImage = null!;
    private Image suitIcon = null!;
    private Image rarityImage = null!;
    private Image? pilotFrame;
    private Text countText = null!;
    private Text nameText = null!;

    /// <summary>What is known about the equipment in a reward.</summary>
    public enum ItemSource
    {
        /// <summary>The piece of equipment exists already.</summary>
        PackageItem,

        /// <summary>Only the kind of equipment is known, from the item.</summary>
        PageItem,

        /// <summary>Nothing is known, because the equipment will be drawn later.</summary>
        TempItem,
    }

    public UserTempPackage? TempPackage { get; private set; }

    public STRItemType ItemType { get; private set; }

    /// <summary>Whether the reward is a ship or a wingman.</summary>
    public bool CheckIsWingman => ItemType is STRItemType.PlayerShip or STRItemType.WingMan;

    public bool CheckIsPilot => ItemType == STRItemType.PilotPlayer;

    /// <summary>Whether the cell is marked with a ring, because the screen shows details of this reward.</summary>
    public bool IsChosen { set => cell.IsChosen = value; }

    private Equipment? Piece => sourceKind switch
    {
        ItemSource.PackageItem => TempPackage?.mEquipment?.equipment,
        ItemSource.PageItem => tableEquipment,
        _ => null,
    };

    /// <param name="showName">Whether the name of the reward can be shown. If not, <see cref="SetItemVisible"/> doesn't show it either.</param>
    public void SetData(UserItemData item, bool showName)
    {
        clickEnabled = true;
        TempPackage = TempDataManager.CreateOnePackage(item.ID, item.Num);
        sourceKind = ItemSource.PageItem;
        tableEquipment = null;
        if (TempPackage.mSTRItem is { Type: STRItemType.ChangeToEquipment } row)
        {
            if (row.ItemEffectArray is [{ key: ItemEffectEnum.AddFixedEquipment } effect, ..])
                tableEquipment = EquipmentDictionary.GetParam(ItemEffectInterpreter.GetEquipmentKeyByEffect(effect));
            else
                sourceKind = ItemSource.TempItem;
        }

        Show(TempPackage.mSTRItem ?? STRItemDictionary.GetParam(FallbackItemId), showName);
    }

    /// <inheritdoc cref="SetData(UserItemData, bool)"/>
    public void SetData(UserTempPackage package, bool showName)
    {
        TempPackage = package;
        sourceKind = ItemSource.PackageItem;
        Show(package.mSTRItem, showName);
    }

    public override void Refresh() => InitDataByType();

    /// <summary>Shows the reward after <see cref="HideMySelf"/>, with a light that depends on its rarity.</summary>
    public void ShowMySelf()
    {
        ShowItemRare();
        ShowRareDelayed();
    }

    /// <summary>Hides the reward until <see cref="ShowMySelf"/> is called.</summary>
    public void HideMySelf() => iconNode.SetActive(false);

    public async void ShowRareDelayed()
    {
        await Wait.Seconds(RevealSeconds);
        if (m_isDispose)
            return;
        iconNode.SetActive(true);
        _ = Tween.Between(LandingScale, 1, LandingSeconds, size => iconNode.Transform.LocalScale = new Vector3(size))
            .EndWhenDestroyed(iconNode.Transform).UseUnscaledTime();
    }

    public void ShowItemRare()
    {
        glow?.Destroy();
        glow = null;
        var request = ++glowRequestVersion;
        var isPiece = ItemType == STRItemType.ChangeToEquipment;
        if (isPiece && Piece is null)
            return;
        var rarity = isPiece ? Piece!.Rare : itemRow?.Rate ?? 0;
        AssetLoader.Instance.AsyncLoadPrefab(rarity >= MinRareRarity ? RareGlowPath : DefaultGlowPath, template =>
        {
            if (template.IsAlive() && !m_isDispose && request == glowRequestVersion)
                glow = template.Clone(glowParent);
        });
    }

    /// <summary>Shows or hides the frame, the name, the count, the icon, and the node with everything that belongs to the icon.</summary>
    public void SetItemVisible(bool frame, bool name, bool count, bool icon, bool iconNode)
    {
        this.frameImage.SceneObject.SetActive(frame);
        this.nameText.SceneObject.SetActive(name && showName);
        SetNumTxtVisible(count);
        this.iconImage.SceneObject.SetActive(icon);
        this.iconNode.SetActive(iconNode);
    }

    public void SetNumTxtVisible(bool isShown) => cell.HasCount = isShown;

    public void SetNumText(string text)
    {
        countText.Content = text;
        SetNumTxtVisible(true);
    }

    public void EnForceSetItemNum(int number) => countText.Content = $"x{number}";

    public void SetNameText(string text)
    {
        nameText.Content = text;
        nameText.SceneObject.SetActive(true);
    }

    public void SetMask(bool isMasked)
    {
        mask.SetActive(isMasked);
        obtainedIcon.SetActive(false);
    }

    /// <summary>Shows whether the player has already taken the reward.</summary>
    public void SetItemObtain(bool isObtained)
    {
        mask.SetActive(isObtained);
        obtainedIcon.SetActive(isObtained);
    }

    /// <summary>Shows a sign in the corner of the cell. Once a sprite is set, it stays.</summary>
    public void SetRightSprite(bool isShown, string spriteName)
    {
        if (cornerImage is null)
        {
            if (!isShown)
                return;
            cornerImage = new SceneObject("Corner", iconNode.Transform, hasRect: true).AddComponent<Image>();
            cornerImage.RectTransform.AnchoredPosition = CornerImagePosition;
            cornerImage.SetSpriteAuto(spriteName, setNativeSize: true);
        }

        cornerImage.SceneObject.SetActive(isShown);
    }

    /// <summary>Shows the sign for the type of the suit; 0 changes nothing.</summary>
    public void SetEqTypeImg(int suitPropId)
    {
        if (suitPropId != 0)
            SuitMark.ShowOrHide(SuitPropDictionary.GetParam(suitPropId), suitBackground, suitIcon);
    }

    public void EnForceSetImgAutoSize(bool isNative) => iconImage.SetSpriteAuto(iconSprite, isNative);

    public void ChangeClick(bool isEnabled) => clickEnabled = isEnabled;

    public int GetItemRare() => ItemType switch
    {
        STRItemType.WingMan => WingmanDictionary.GetParam(TempPackage?.mWingmanID ?? 0)?.Rare ?? 0,
        STRItemType.ChangeToEquipment => TempPackage?.mEquipment?.equipment.Rare ?? 0,
        _ => itemRow?.Rate ?? 0,
    };

    public void ShowDetail()
    {
        if (!clickEnabled || TempPackage is null)
            return;
        object? piece = sourceKind == ItemSource.PackageItem ? TempPackage.mEquipment : tableEquipment;
        if (ItemType == STRItemType.ChangeToEquipment && piece is not null)
            FerroxEntry.GetModule<UIModule>().Show<EquipDetalUI>(piece);
        else
            UserItemControl.I.CheckItemDetail(TempPackage.mItemID);
    }

    protected override void InitializeComponent()
    {
        iconNode = Get("Node_Img");
        obtainedIcon = Get("Img_Obtain");
        mask = Get("Img_mask");
        suitBackground = Get("TypeBG");
        glowParent = Get("EffectTrans").Transform;
        cell = gameObject!.GetComponent<KitCell>()!;
        frameImage = Get<Image>("Img_Bg");
        iconImage = Get<Image>("Img_Item");
        suitIcon = Get<Image>("typeMark");
        rarityImage = Get<Image>("Img_Rare");
        pilotFrame = objectList.GetValueOrDefault("Img_PilotRare")?.GetComponent<Image>();
        countText = Get<Text>("Txt_ItemNum");
        nameText = Get<Text>("Txt_ItemName");
    }

    protected override void Awake()
    {
        gameObject.AddClick(ShowDetail);
        SetItemObtain(false);
    }

    private void Show(STRItem? row, bool isNameShown)
    {
        itemRow = row;
        showName = isNameShown;
        ItemType = row?.Type ?? STRItemType.ToName;
        Refresh();
    }
}
