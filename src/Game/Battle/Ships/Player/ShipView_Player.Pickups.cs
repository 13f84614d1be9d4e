/*
 * Handles what the ship collects. OnTriggerEnter calls PickUp, which removes the pickup from the
 * scene and then either counts gold or runs the item's base actions on the ship, with a text and
 * an effect. The first item with the id BigSkillItemId also brings up a guide, and PlayDataControl
 * keeps a mark so that it does not come again.
 */
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

public sealed partial class ShipView_Player
{
    private const int BigSkillItemId = 105;

    private void PickUp(RunTimeShip_P ship, AutoMove pickup)
    {
        // The pickup may touch several colliders of the ship at once, and gold may have been collected in this frame already.
        if (!pickup.TryCollect())
            return;
        pickup.SceneObject.Destroy();
        AutoSound.PlaySound(AudioDefine.battle_absorb_2001);
        // A pickup without an item row counts as one piece of gold.
        if (pickup.sTRItem is not { } item)
        {
            StageConstData.BattleGoldNum++;
            AddEffect("Effect/Scene/PaVik_eff_djsq_jinbi", Vector3.Zero, Vector3.One);
            return;
        }

        BattleActionInterpreter.InterpreterBaseActions(ship, item.BaseActions);
        if (item.ItemDes != "")
            StageDataManager.ShowSkillText(LangText.GetText(item.ItemDes), new Vector3(ConfigMgr.Instance.constSettingConfig.ItemTextSize));
        if (item.FeedBack != "")
            AddEffect(StrConst.EffectPath + item.FeedBack, Vector3.Zero, Vector3.One);
        else
            AddEffect("Effect/Scene/PaVik_eff_pavikdaojufankui", Vector3.Zero, new Vector3(10));
        // The stored value is 0 until the guide has been marked as shown.
        if (item.id == BigSkillItemId && PlayDataControl.I.GetData(StrConst.FirstBigSkill) == 0)
            ShowBigSkillGuideAndMarkShown();
    }

    private static void ShowBigSkillGuideAndMarkShown()
    {
        FerroxEntry.GetModule<UIModule>().GetUI<BattlePlayerStateUI>()?.RefreshGuide(1, true);
        PlayDataControl.I.SetData(StrConst.FirstBigSkill, 1);
    }
}
