namespace VexaSDK;

/// <summary>The settings of a button for rewarded videos: a row of the table "VideoBtnConfig", which the button names by its number.</summary>
public sealed class VideoBtnData : BaseConfig
{
    public int id;
    public VideFlag VideFlag;
    public BtnShowType showType;

    /// <summary>The sound of a press in the sound table; -1 for no sound.</summary>
    public int AudioId = -1;

    /// <summary>Additional data for the statistics.</summary>
    public string Video_param1 = "";

    public string Video_param2 = "";

    /// <summary>The name of this button in the statistics.</summary>
    public string ReportLable = "";

    /// <summary>How often the button can be used in a day; 0 means no limit. The game itself has to count this.</summary>
    public int TimesADay;
}
