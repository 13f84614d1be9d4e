namespace VexaSDK;

/// <summary>A button that is told whether a rewarded video is ready, once it is bound to <see cref="SDKOpenFunction.AdsVideo"/>.</summary>
public interface IVexaVideoBtn
{
    void SetButtonState(BtnState state);
}
