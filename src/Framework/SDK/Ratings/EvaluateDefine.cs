namespace VexaSDK;

/// <summary>The online parameter that decides how players are asked for a rating of the game, and its values.</summary>
public static class EvaluateDefine
{
    public const string ParameterName = "pingjia2020";
    public const string EvaluateType0 = "0";
    public const string EvaluateType1 = "1";
    public const string EvaluateType2p1 = "2.1";
    public const string EvaluateType2p4 = "2.4";
    public const string EvaluateType2p5 = "2.5";
    public const string EvaluateType2p51 = "2.51";
    public const string EvaluateType3p4 = "3.4";
    public const string EvaluateType3p5 = "3.5";
}
