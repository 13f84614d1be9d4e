namespace VexaSDK;

/// <summary>What a button for rewarded videos is for: a row of "VideoBtnConfig", found by the number that the button carries.</summary>
public sealed class VideoBtnData : BaseConfig
{
    public int id;
    public VideFlag VideFlag;
    public BtnShowType showType;

    /// <summary>The sound of a press; -1 for none.</summary>
    public int AudioId = -1;

    /// <summary>What the statistics are told beside the name.</summary>
    public string Video_param1 = "";

    public string Video_param2 = "";

    /// <summary>The name of the offer in the statistics.</summary>
    public string ReportLable = "";

    /// <summary>How often it works in a day; 0 for always. The game counts.</summary>
    public int TimesADay;
}
