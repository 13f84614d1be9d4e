namespace Ferrox;

/// <summary>The framework's texts that are part of the program's code.</summary>
public enum FerroxLangKey
{
    VideoNoReady,
    AntiAddictionTips,
    True,
    Fasle,
    Evaluate_Title,
    Evaluate_unLike,
    Evaluate_wait,
    Evaluate_GoEvaluate,
    Login_Reconnect,
    Login_GoLogin,
    Login_LoginTimeOut,
    Leave,
    PlayOn,
}
