namespace Proj_pavik;

/// <content>Whole numbers by name. Answers to events have names of their own, which conditions and texts of other tables may ask for.</content>
public sealed partial class ExploreDataFacade
{
    private const int Percent = 100;

    /// <summary>0 until it is set.</summary>
    public int GetData(string key) => data.Event_Data.GetValue(key, 0);

    public void SetData(string key, int value) => data.Event_Data.SetData(key, value);

    public void AddData(string key, int change) => data.Event_Data.AddData(key, change);

    public void RemoveData(string key) => SetData(key, 0);

    public void ClearData() => data.Event_Data.ClearAll();

    public void ShowAllData() => data.Event_Data.LogAll();

    /// <summary>As <see cref="GetData"/>, of what ends with the present map.</summary>
    public int Temp_GetData(string key) => data.Event_TempData.GetValue(key, 0);

    public void Temp_SetData(string key, int value) => data.Event_TempData.SetData(key, value);

    public void Temp_AddData(string key, int change) => data.Event_TempData.AddData(key, change);

    public void Temp_RemoveData(string key) => Temp_SetData(key, 0);

    public void ClearTempData() => data.Event_TempData.ClearAll();

    public void Temp_ShowAllData() => data.Event_TempData.LogAll();

    /// <summary>How far the price of a smuggled item is from the usual one, in hundredths of a percent.</summary>
    public int GetSmugglePirceFloating(int goods) => Temp_GetData(GlobalConst.SmugglePriceFloating + goods);

    /// <summary>Moves the price of a smuggled item, as far as its limits let it.</summary>
    /// <param name="change">In hundredths of a percent.</param>
    public void ChangeSmugglePirceFloating(int goods, int change)
    {
        if (SmuggleItemDetailDictionary.GetParam(goods) is { } row)
            UpdateSmugglePirceFloating(goods, Math.Clamp(GetSmugglePirceFloating(goods) + change, -row.priceLowerLimit * Percent, row.priceUpperLimit * Percent));
    }

    public void UpdateSmugglePirceFloating(int goods, int drift) => Temp_SetData(GlobalConst.SmugglePriceFloating + goods, drift);
}
