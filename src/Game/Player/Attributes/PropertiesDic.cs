namespace Proj_pavik;

/// <summary>A set of attribute values; an attribute that is missing counts as 0.</summary>
public sealed class PropertiesDic
{
    /// <summary>The index of each attribute in <see cref="values"/>; 0 for numbers that aren't attributes.</summary>
    private static readonly byte[] AttributeIndices = CreateAttributeIndices();

    private readonly int[] values = new int[Enum.GetValues<EquipmentEnum>().Length + 1];

    /// <summary>One bit for each attribute: whether the set contains it, even if its value is 0.</summary>
    private uint presentAttributeBits;

    /// <summary>The constants, which contain the weights for calculating the power.</summary>
    public static ConstSettingConfig constSetting => ConfigMgr.Instance.constSettingConfig;

    public int HP => GetValueWithBonuses(EquipmentEnum.HP, EquipmentEnum.HPPer, EquipmentEnum.AllHPPer);

    public int Attack => GetValueWithBonuses(EquipmentEnum.Atk, EquipmentEnum.AtkPer, EquipmentEnum.AllAtkPer);

    /// <summary>The healing: from a thousandth of <see cref="EquipmentEnum.Cure"/> if <see cref="EquipmentEnum.CurePer"/> is 0, to all of it at 999.</summary>
    public int Cure => (int)(GP(EquipmentEnum.Cure) * (GP(EquipmentEnum.CurePer) + 1L) / 1000);

    public float TotalHPPer => ((float)GP(EquipmentEnum.HPPer) + 1000 + GP(EquipmentEnum.AllHPPer)) / 1000;

    public int ATKSpeedPlus => GP(EquipmentEnum.ATKSpeedPlus);

    public int Defense => GP(EquipmentEnum.Defense);

    public int AtkAdd => GP(EquipmentEnum.AtkAdd);

    public int DefensePer => GP(EquipmentEnum.DefensePer);

    public int DodgePer => GP(EquipmentEnum.DodgePer);

    public int CritPer => GP(EquipmentEnum.CritPer);

    public int WingmanAttackPlus => GP(EquipmentEnum.WingmanAttackPlus);

    public int AtkAddPlus => GP(EquipmentEnum.AtkAddPlus);

    public int CritPlus => GP(EquipmentEnum.CritPlus);

    public int EnemyEnerjyPlus => GP(EquipmentEnum.EnemyEnerjyPlus);

    public int BossEnerjyPlus => GP(EquipmentEnum.BossEnerjyPlus);

    public int GoldAddPlus => GP(EquipmentEnum.GoldAddPlus);

    /// <summary>Calculates the power that players see.</summary>
    public static int GetTotalRank(PropertiesDic properties)
    {
        // All calculations with attributes in thousandths use float. With a double, the power would differ slightly.
        const float Thousandth = 0.001f;
        var weights = constSetting;
        var amounts = weights.HP_F * properties.HP + weights.Attack_F * properties.Attack + weights.AtkAdd_F * properties.AtkAdd
            + weights.Defense_F * properties.Defense + weights.Cure_F * properties.Cure;
        var criticalHits = weights.CritPre_F * properties.CritPer * Thousandth + 1;
        var criticalDamage = weights.CritPlus_F * properties.CritPlus * Thousandth + 1;
        var dodge = weights.DodgePre_F * properties.DodgePer * Thousandth + 1;
        var defence = weights.DefensePre_F * properties.DefensePer * Thousandth + 1;
        var damage = weights.WingmanAttack_F * (properties.WingmanAttackPlus * Thousandth) + 1
            + weights.AtkAddPre_F * (properties.AtkAddPlus * Thousandth)
            + weights.EnemyEnerjyPlus_F * (properties.EnemyEnerjyPlus * Thousandth)
            + weights.BossEnerjyPlus_F * (properties.BossEnerjyPlus * Thousandth);
        return (int)(amounts * (criticalHits * criticalDamage * dodge * defence * damage));
    }

    /// <summary>Returns how much power a single attribute value is worth: the value times its weight.</summary>
    public static int CalExtraPropToRank(EquipmentEnum key, int value)
    {
        var weights = constSetting;
        var weight = key switch
        {
            EquipmentEnum.HP => weights.HP_F,
            EquipmentEnum.Atk => weights.Attack_F,
            EquipmentEnum.Cure => weights.Cure_F,
            EquipmentEnum.WingmanAttackPlus => weights.WingmanAttack_F,
            EquipmentEnum.AtkAdd => weights.AtkAdd_F,
            EquipmentEnum.Defense => weights.Defense_F,
            EquipmentEnum.AtkAddPlus => weights.AtkAddPre_F,
            EquipmentEnum.DefensePer => weights.DefensePre_F,
            EquipmentEnum.DodgePer => weights.DodgePre_F,
            EquipmentEnum.CritPer => weights.CritPre_F,
            EquipmentEnum.CritPlus => weights.CritPlus_F,
            EquipmentEnum.EnemyEnerjyPlus => weights.EnemyEnerjyPlus_F,
            EquipmentEnum.BossEnerjyPlus => weights.BossEnerjyPlus_F,
            EquipmentEnum.GoldAddPlus => weights.GoldAddPlus_F,
            _ => 0,
        };
        return (int)(weight * value);
    }

    public int GP(EquipmentEnum key) => values[AttributeIndices[(byte)key]];

    public void Add(EquipmentEnum key, int value)
    {
        if (value != 0)
            AddValue(key, value);
    }

    public void Add(EquipmentProperties property) => Add(property.Key, property.Value);

    public void Add(EquipmentProperties[] properties)
    {
        foreach (var property in properties)
            Add(property);
    }

    public void Add(EquipmentEnum[] keys, int[] values)
    {
        for (var i = 0; i < keys.Length; i++)
            Add(keys[i], values[i]);
    }

    /// <summary>Adds an attribute of a piece of equipment. The level of the piece raises health and attack; null stands for no level.</summary>
    public void Add(EquipmentProperties property, EquipmentUpInfo? level)
    {
        var effect = property.Key switch
        {
            EquipmentEnum.HP => level?.Effect2,
            EquipmentEnum.Atk => level?.Effect1,
            _ => null,
        };
        Add(property.Key, property.Value + (int)((effect ?? 0) / 10000f * property.Value));
    }

    /// <inheritdoc cref="Add(EquipmentProperties, EquipmentUpInfo)"/>
    public void Add(EquipmentProperties[] properties, EquipmentUpInfo? level)
    {
        foreach (var property in properties)
            Add(property, level);
    }

    /// <summary>Subtracts from an attribute; does nothing if the set doesn't contain it.</summary>
    public void Sub(EquipmentEnum key, int value)
    {
        if (value == 0)
            return;
        var place = AttributeIndices[(byte)key];
        if ((presentAttributeBits >> place & 1) == 0)
            Utils_Log.LogError("出现属性减法逻辑漏洞- Code:1");
        else
            values[place] -= value;
    }

    public void Sub(EquipmentProperties property) => Sub(property.Key, property.Value);

    public void Sub(EquipmentProperties[] properties)
    {
        foreach (var property in properties)
            Sub(property);
    }

    public void Plus(PropertiesDic other)
    {
        for (var place = 0; place < values.Length; place++)
            values[place] += other.values[place];
        presentAttributeBits |= other.presentAttributeBits;
    }

    public void Plus(Dictionary<EquipmentEnum, int> other)
    {
        foreach (var (key, value) in other)
            AddValue(key, value);
    }

    public void Clear()
    {
        Array.Clear(values);
        presentAttributeBits = 0;
    }

    /// <summary>Writes all attributes in one text, for the statistics.</summary>
    public string AppendAll()
        => $"HP: {HP};Attack: {Attack};ATKSpeedPlus: {ATKSpeedPlus};Cure: {Cure};Defense: {Defense};AtkAdd: {AtkAdd};DefensePer: {DefensePer};"
            + $"DodgePer: {DodgePer};CritPer: {CritPer};WingmanAttackPlus: {WingmanAttackPlus};AtkAddPlus: {AtkAddPlus};CritPlus: {CritPlus};"
            + $"EnemyEnerjyPlus: {EnemyEnerjyPlus};BossEnerjyPlus: {BossEnerjyPlus};GoldAddPlus: {GoldAddPlus};";

    private static byte[] CreateAttributeIndices()
    {
        var places = new byte[byte.MaxValue + 1];
        byte last = 0;
        foreach (var key in Enum.GetValues<EquipmentEnum>())
        {
            last++;
            places[(byte)key] = last;
        }

        return places;
    }

    private void AddValue(EquipmentEnum key, int value)
    {
        var place = AttributeIndices[(byte)key];
        if (place == 0)
        {
            Log.Error($"There is no attribute {(byte)key}; its value {value} is left out.");
            return;
        }

        values[place] += value;
        presentAttributeBits |= 1u << place;
    }

    private int GetValueWithBonuses(EquipmentEnum amount, EquipmentEnum share, EquipmentEnum shareOfAll)
        => (int)(((float)GP(share) + 1000 + GP(shareOfAll)) * GP(amount) / 1000);
}
