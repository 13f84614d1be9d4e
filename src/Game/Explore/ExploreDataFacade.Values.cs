namespace Proj_pavik;

/// <content>Saved numbers by name. The player's answers to events can change these numbers, and conditions and texts in the tables can read them.</content>
public sealed partial class ExploreDataFacade
{
    private const int HundredthsPerPercent = 100;

    /// <summary>A saved number; 0 if it was never set.</summary>
    public int GetData(string key) => data.Event_Data.GetValue(key, 0);

    public void SetData(string key, int value) => data.Event_Data.SetData(key, value);

    public void AddData(string key, int change) => data.Event_Data.AddData(key, change);

    public void RemoveData(string key) => SetData(key, 0);

    public void ClearData() => data.Event_Data.ClearAll();

    public void ShowAllData() => data.Event_Data.LogAll();

    /// <summary>Returns a number that is saved until the map changes; 0 if it was never set.</summary>
    public int Temp_GetData(string key) => data.Event_TempData.GetValue(key, 0);

    public void Temp_SetData(string key, int value) => data.Event_TempData.SetData(key, value);

    public void Temp_AddData(string key, int change) => data.Event_TempData.AddData(key, change);

    public void Temp_RemoveData(string key) => Temp_SetData(key, 0);

    public void ClearTempData() => data.Event_TempData.ClearAll();

    public void Temp_ShowAllData() => data.Event_TempData.LogAll();

    /// <summary>How far the price of a smuggled item is from the usual one, in hundredths of a percent.</summary>
    public int GetSmugglePriceOffset(int goods) => Temp_GetData(GlobalConst.SmugglePriceFloating + goods);

    /// <summary>Changes the price of a smuggled item, but not beyond the limits of its row.</summary>
    /// <param name="change">In hundredths of a percent.</param>
    public void ChangeSmugglePirceFloating(int goods, int change)
    {
        if (SmuggleItemDetailDictionary.GetParam(goods) is not { } row)
            return;
        var drift = GetSmugglePriceOffset(goods) + change;
        UpdateSmugglePirceFloating(goods, Math.Clamp(drift, -row.priceLowerLimit * HundredthsPerPercent, row.priceUpperLimit * HundredthsPerPercent));
    }

    public void UpdateSmugglePirceFloating(int goods, int drift) => Temp_SetData(GlobalConst.SmugglePriceFloating + goods, drift);
}
