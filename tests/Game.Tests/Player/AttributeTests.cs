/*
 * Tests how attributes become totals, power, display text and random draws. Each test has its own
 * GameRun, because xUnit creates the class anew for each test and disposes it afterwards. Tests of
 * power call SetPowerWeights first, since their expected numbers rest on those weights.
 * TestAttributeSource plays a feature that supplies attributes, and lets a test decide when its
 * cached amounts are out of date.
 */
using Proj_pavik;
using static Proj_pavik.EquipmentEnum;

namespace Pavik.Game.Tests;

public sealed class AttributeTests : IDisposable
{
    private readonly GameRun game = GameRun.CreateWithContent();

    public void Dispose() => game.Dispose();

    [Fact]
    public void PercentageBonusesRaiseFlatValues()
    {
        var set = new PropertiesDic();
        // Percentages are thousandths and have nothing to raise until flat values arrive, so the
        // three totals begin at 0. Then health is 1000 * (1000 + 100 + 50) / 1000 = 1150 and
        // attack is 15 * 1200 / 1000 = 18.
        set.Add([HPPer, AllHPPer, AtkPer, CurePer], [100, 50, 200, 999]);
        Assert.Equal((0, 0, 0), (set.HP, set.Attack, set.Cure));
        set.Add([HP, Atk, Cure], [1000, 15, 5000]);
        Assert.Equal((1150, 18, 5000), (set.HP, set.Attack, set.Cure));
        // Cure is scaled by (CurePer + 1) / 1000: 999 gave the full 5000, and without it 5000 * 1
        // / 1000 = 5 is left.
        set.Sub([new EquipmentProperties(CurePer, 999, 1)]);
        Assert.Equal(5, set.Cure);
        Assert.Equal(1.15f, set.TotalHPPer);
    }

    [Fact]
    public void SubtractingAMissingAttributeChangesNothing()
    {
        var set = new PropertiesDic();
        set.Add(Defense, 0);
        set.Sub(Defense, 5);
        set.Add((EquipmentEnum)200, 5);
        Assert.Equal((0, 0), (set.Defense, set.GP((EquipmentEnum)200)));
        Assert.Equal(2, game.LogLines.Count(static line => line.Contains("Code:1") || line.Contains("no attribute 200")));

        // Plus keeps an entry of 0, unlike Add above, so the attribute exists in sum and can fall
        // below zero.
        set.Plus(new Dictionary<EquipmentEnum, int> { [Defense] = 0 });
        var sum = new PropertiesDic();
        sum.Plus(set);
        sum.Sub(Defense, 5);
        Assert.Equal(-5, sum.Defense);
    }

    [Fact]
    public void EquipmentGivesMoreHealthAndAttackWithItsLevel()
    {
        var set = new PropertiesDic();
        // The effects are ten-thousandths, and fractions are dropped: Effect2 raises health to 105
        // * 1.12 = 117.6, so 117, and Effect1 raises attack to 99 * 1.06 = 104.94, so 104.
        set.Add([new(HP, 105, 1), new(Atk, 99, 1), new(Defense, 50, 1)], new EquipmentUpInfo { Effect1 = 600, Effect2 = 1200 });
        Assert.Equal((117, 104, 50), (set.HP, set.Attack, set.Defense));
    }

    [Fact]
    public void PowerMultipliesWeightedValuesByWeightedPercentages()
    {
        SetPowerWeights();
        var set = new PropertiesDic();
        set.Add([HP, Atk, AtkAdd, Defense, Cure, CurePer], [1000, 100, 10, 20, 1000, 29]);
        Assert.Equal(100 + 200 + 30 + 40 + 30, PropertiesDic.GetTotalRank(set));
        // Of these values, the first four are factors that are multiplied, the next four are shares of damage that are added up, and the last four don't count.
        set.Add([CritPer, CritPlus, DodgePer, DefensePer], [1000, 500, 1000, 500]);
        set.Add([WingmanAttackPlus, AtkAddPlus, EnemyEnerjyPlus, BossEnerjyPlus], [250, 250, 250, 250]);
        set.Add([GoldAddPlus, ImpactPlus, ATKSpeedPlus, WingmanAttackFactor], [5000, 5000, 5000, 5000]);
        // The four shares of 0.25 make the last factor 1 + 1 = 2, so the product is 400 * 18 =
        // 7200.
        Assert.Equal(400 * 2 * 1.5 * 2 * 1.5 * 2, PropertiesDic.GetTotalRank(set), tolerance: 1);
        // 29 health at weight 0.1 is worth 2.9, cut to 2. A percentage alone has no flat value to
        // raise and is worth 0.
        Assert.Equal((2, 0), (PropertiesDic.CalExtraPropToRank(HP, 29), PropertiesDic.CalExtraPropToRank(HPPer, 29)));
    }

    /// <summary>
    /// A name is looked up twice, from HP to Life to Health, and a key without a text shows its own
    /// name. HPPer is in thousandths, so 125 is 12.5%, but WingmanAttackFactor is in whole percent,
    /// so 25 is 25.0%.
    /// </summary>
    [Theory]
    [InlineData(HPPer, 125, "HPPer +12.5%")]
    [InlineData(WingmanAttackFactor, 25, "Firepower +25.0%")]
    [InlineData(HP, 1500, "Health +1,500")]
    [InlineData((EquipmentEnum)200, 7, "200 +7")]
    public void AttributesAreShownWithNameAndAmount(EquipmentEnum key, int value, string expected)
    {
        LangData CreateText(string text) => new() { zh_cn = text, en = text };
        var texts = FerroxEntry.GetModule<LangModule>();
        texts.Init([]);
        texts.SetLangData(new() { ["HP"] = CreateText("Life"), ["Life"] = CreateText("Health"), ["WingmanAttackFactor"] = CreateText("Firepower") });
        Assert.Equal(expected, EquipmentProperties.ToString(key, value, plus: true));
    }

    [Fact]
    public void PowerChangesAreReportedOnlyAtHome()
    {
        SetPowerWeights();
        var told = 0;
        MsgDispatcher.AddEventListener(MyGlobalEventType.TotalRank_Change, _ => told++);
        var source = new TestAttributeSource { Health = 1000 };
        // The source registers itself only when this event arrives, so the handler must be in
        // place before Init.
        MsgDispatcher.AddEventListener(MyGlobalEventType.Properties_INIT, _ => source.InitPlayerPropertiesListener());
        var manager = PlayerPropertiesManager.Instance;
        manager.Init();
        // A second listener under a name in use is not taken: the total stays 1000, and later
        // totals show no extra 7.
        manager.AddListener("Source", new TestAttributeSource { Health = 7 });
        Assert.Equal(1000, manager.GetAll(force: false).HP);

        Assert.Equal(100, manager.GetTotalRank());
        // Changing Health alone leaves the source's cache as it was, so an unforced GetAll still
        // gives 1000, while GetTotalRank recounts and gives 2000 * 0.1 = 200.
        source.Health = 2000;
        Assert.Equal(1000, manager.GetAll(force: false).HP);
        GlobalConstData.ForceSetBattleStatus(BattleEnum.StartBattle);
        Assert.Equal(200, manager.GetTotalRank());
        Assert.Equal(0, told);
        GlobalConstData.ForceSetBattleStatus(BattleEnum.Home);
        // The rise from 100 to 200 that was found in battle is told once at home; the second call
        // has nothing new to tell.
        Assert.Equal((200, 200), (manager.GetTotalRank(), manager.GetTotalRank()));
        Assert.Equal(1, told);

        source.Health = 3000;
        source.HasChanged = true;
        Assert.Equal(3000, manager.GetAll(force: false).HP);
        Assert.Equal((3000, 0), (manager.GetSingleDic("Source", force: false).HP, manager.GetSingleDic("Nobody", force: true).HP));
    }

    [Fact]
    public void ExtraAttributesAreDrawnByWeight()
    {
        EquipmentRoll[] pool =
        [
            new() { K = Defense, W = 0, ERs = [new() { W = 1, nums = [5, 6] }] },
            new() { K = Atk, W = 3, ERs = [new() { W = 0, nums = [1, 10] }, new() { W = 2, nums = [10, 12] }] },
            new() { K = HP, W = 0 },
        ];
        // Draws are random, so the test repeats them. Only Atk and its second range have weight,
        // and the upper bound is exclusive, which leaves 10 and 11. GetRare finds the range from
        // the value, counting from 1, so 10 belongs to [10, 12] and not to [1, 10].
        for (var i = 0; i < 50; i++)
        {
            var drawn = EquipmentRollManager.GetRandomEquipmentProperties(pool);
            Assert.Equal((Atk, 2), (drawn.Key, drawn.Rare));
            Assert.InRange(drawn.Value, 10, 11);
            Assert.Equal(2, EquipmentRollManager.GetRare(drawn, pool));
        }

        // A value below the attribute's ranges gives 0, and an attribute that the pool lacks gives
        // 1.
        Assert.Equal((0, 1), (EquipmentRollManager.GetRare(new(Atk, 0, 0), pool), EquipmentRollManager.GetRare(new(Cure, 9, 0), pool)));
        Assert.Throws<ArgumentException>(() => EquipmentRollManager.GetRandomEquipmentProperties(pool[..1][..0]));
    }

    private static void SetPowerWeights()
    {
        var weights = PropertiesDic.constSetting;
        weights.HP_F = 0.1;
        weights.Attack_F = 2;
        weights.AtkAdd_F = 3;
        weights.Defense_F = 2;
        weights.Cure_F = 1;
        weights.CritPre_F = 1;
        weights.CritPlus_F = 1;
        weights.DodgePre_F = 1;
        weights.DefensePre_F = 1;
        weights.WingmanAttack_F = 1;
        weights.AtkAddPre_F = 1;
        weights.EnemyEnerjyPlus_F = 1;
        weights.BossEnerjyPlus_F = 1;
    }

    private sealed class TestAttributeSource : IPlayerPropertiesListener
    {
        private readonly PropertiesDic properties = new();

        public int Health { get; set; }

        /// <summary>
        /// Set by the test and not by Health, so that a cached answer can be told from a recount.
        /// </summary>
        public bool HasChanged { get; set; }

        public void InitPlayerPropertiesListener()
        {
            ReCount();
            PlayerPropertiesManager.Instance.AddListener("Source", this);
        }

        public PropertiesDic GetCount(bool force)
        {
            if (force || HasChanged)
                ReCount();
            return properties;
        }

        public void ReCount()
        {
            HasChanged = false;
            // Without this, Add would put the new health on top of the old, such as 1000 + 2000.
            properties.Clear();
            properties.Add(HP, Health);
        }

        public bool IsDirty() => HasChanged;
    }
}
