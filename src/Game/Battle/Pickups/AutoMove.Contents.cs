/*
 * Decides what a pickup offers and shows. OnStarted calls InitPickupContent after it has loaded
 * sTRItem, and the offers then overwrite the actions in that row. OnFrame calls UpdateOfferedBuff,
 * which replaces a random buff after each ChangeTime. Pickups share one list of free buffs, from
 * which each takes the buff it offers.
 */
namespace Proj_pavik;

public partial class AutoMove
{
    private const int ShipSwitchItemId = 107;
    private const int RandomBuffItemId = 108;
    /// <summary>
    /// Item 912 offers the ship in row 12; if there is no such row, the item shows its own graphic.
    /// </summary>
    private const char TrialShipItemPrefix = '9';

    /// <summary>The buff that this pickup offers. Until it offers another one, no other pickup can offer this buff.</summary>
    private int buffId;
    private float changeTimer;

    private static List<int> AvailableBuffIds => ItemDropManager.Instance.DropEffects;

    private void InitPickupContent()
    {
        // With no free buff, the pickup shows its own graphic, and UpdateOfferedBuff tries again
        // later.
        if (itemID == RandomBuffItemId && AvailableBuffIds.Count > 0)
            OfferNextBuff();
        else if (itemID == ShipSwitchItemId)
            OfferShipSwitch();
        else if (itemID.ToString() is [TrialShipItemPrefix, .. var ship] && int.TryParse(ship, out var trial) && PlayerShipDictionary.QueryObject(trial))
            OfferTrialShip(PlayerShipDictionary.GetParam(trial)!);
        else
            ShowItemGraphic();
    }

    private void ShowItemGraphic()
    {
        if (sTRItem is null)
            return;
        if (sTRItem.Prefab == "")
        {
            ShowSprite(sTRItem.Sprite);
            return;
        }

        // OnStarted reads this flag afterwards, so an item with an effect hides its ring too.
        spriteRenderer?.Enabled = false;
        AssetLoader.Instance.AsyncLoadPrefab(StrConst.EffectPath + sTRItem.Prefab, effect =>
        {
            // The pickup may be gone by the time the effect has loaded.
            if (EffectParent.IsAlive())
                effect?.Clone(EffectParent);
        });
    }

    private void ShowSprite(string sprite)
    {
        spriteRenderer?.Enabled = true;
        spriteRenderer?.SetSpriteImageAuto(sprite);
    }

    private void ShowShipSprite(PlayerShip row) => ShowSprite((ShipShowDataDictionary.GetParam(row.ShipID)?.id ?? row.ShipID) + "_d");

    private void OfferNextBuff()
    {
        var free = AvailableBuffIds;
        if (free.Count == 0)
            return;
        // The former buff goes back only after the draw, so that the draw cannot pick it again.
        var former = buffId;
        buffId = RandomHelper.Random(free);
        free.Remove(buffId);
        if (former != 0)
            free.Add(former);
        sTRItem?.BaseActions = [new BaseAction(ActionKey.BA_AddBuff, buffId.ToString())];
        ShowSprite(HighActionDictionary.GetParam(buffId)?.icon ?? "");
    }

    private void UpdateOfferedBuff()
    {
        if (itemID != RandomBuffItemId)
            return;
        changeTimer += Time.Delta;
        if (changeTimer <= ChangeTime)
            return;
        changeTimer = 0;
        OfferNextBuff();
    }

    // Offers to change to another ship: the one before or after the present ship in the player's line-up.
    private void OfferShipSwitch()
    {
        var ships = Array.FindAll(StageConstData.AllShipIDs, PlayerShipDictionary.QueryObject);
        if (ships.Length < 2)
        {
            SceneObject.SetActive(false);
            return;
        }

        // A step of Length - 1 goes back by one because the index wraps: with 4 ships, 0 + 3 gives
        // the last one.
        var step = Utils_Random.GetRandom(0, 99) < 50 ? 1 : ships.Length - 1;
        // A ship outside the line-up counts as the first.
        var present = Math.Max(0, Array.IndexOf(ships, StageDataManager.GetPlayerShipID()));
        var offered = ships[(present + step) % ships.Length];
        // Replaces only the first action; the item's others stay.
        sTRItem?.BaseActions = [new BaseAction(ActionKey.BA_SwitchShip, offered.ToString()), .. sTRItem.BaseActions.Skip(1)];
        ShowShipSprite(PlayerShipDictionary.GetParam(offered)!);
    }

    private void OfferTrialShip(PlayerShip row)
    {
        sTRItem = new BattleItem { FeedBack = "PaVik_eff_djsq_qiehuan", BaseActions = [new BaseAction(ActionKey.BA_TryShip, row.id.ToString())] };
        ShowShipSprite(row);
        Trial?.SetActive(true);
        StarsIn?.SetStars(row.Star);
    }
}
