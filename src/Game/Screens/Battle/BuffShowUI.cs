namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the buffs that work on the player's ship.</summary>
public sealed class BuffShowUI : BaseUI
{
    // How many cells are updated, which is more than a player can read. Further cells are updated only when earlier ones are gone.
    private const int MaxUpdatedCells = 20;

    private readonly List<BuffItem> items = [];
    private readonly Queue<BuffItem> pool = [];
    private SceneObject buffItemTemplate = null!;
    private Transform buffItemParent = null!;
    private Transform buffNameParent = null!;

    protected override void InitializeComponent()
    {
        buffItemTemplate = Get("BuffItem");
        buffItemParent = Get("BuffHolder").Transform;
        buffNameParent = Get("NameHolder").Transform;
    }

    protected override void Awake() => CallEveryFrame(RefreshBuffs);

    private void RefreshBuffs()
    {
        if (!StageConstData.Rules.ShowsBuffs || !GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle) || StageDataManager.RuntimePlayer is not { } ship)
            return;
        for (var i = Math.Min(items.Count, MaxUpdatedCells) - 1; i >= 0; i--)
            UpdateOrRemoveItem(ship, items[i], i);
        foreach (var buff in ship.FixTimeBuffDic.Values)
            Show(buff);
        foreach (var buff in ship.TriggerBuffDic.Values)
            Show(buff);
    }

    private void UpdateOrRemoveItem(RunTimeShipData ship, BuffItem item, int place)
    {
        item.UpdateBuffTime();
        if (item.IsNeedUpdate ? ship.FixTimeContainsKey(item.Buff!) : ship.TriggerContainsKey(item.Buff!))
            return;
        items.RemoveAt(place);
        item.ClearItemData();
        pool.Enqueue(item);
    }

    private void Show(HighAction buff)
    {
        if (buff.icon.Length == 0)
            return;
        foreach (var shown in items)
            if (shown.Buff == buff)
                return;
        if (!pool.TryDequeue(out var item))
        {
            item = new BuffItem(buffNameParent);
            item.Instantiate(buffItemTemplate, buffItemParent);
        }

        items.Add(item);
        item.SetItemData(buff);
        // In a match, SurPvpMatchInfoUI announces what the opponent has done.
        if (buff.IsDebuff && !StageConstData.IsPvpMatch && InterpereBuffConfig.FindByEffect(buff.id) is { } trick)
            AnnounceInterference(trick);
    }

    private void AnnounceInterference(InterpereBuffConfig trick)
    {
        Get<Text>("TrickWords").Content = LangText.GetText(trick.BuffShowTxt);
        Get<Image>("TrickMark").SetSpriteAuto(trick.BuffIcon);
        // Hiding and showing the object restarts its animation.
        Get("Trick").SetActive(false);
        Get("Trick").SetActive(true);
    }
}
