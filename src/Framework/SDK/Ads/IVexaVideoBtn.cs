namespace VexaSDK;

/// <summary>A button that learns when rewarded videos are ready, once it is bound to <see cref="SDKOpenFunction.AdsVideo"/>.</summary>
public interface IVexaVideoBtn
{
    void SetButtonState(BtnState state);
}
