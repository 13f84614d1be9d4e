/*
 * Shows one of three pages that ask for a rating: a yes/no question, three feedback buttons or a
 * row of stars. ShowEvaluateUI keeps one view per game, creates it when none is alive and then
 * opens it; the type given at creation selects the page, the star threshold and the report event.
 * The button handlers lead to the store, to the feedback or just to Close, which hides the view
 * and runs the caller's callback. Opening and rating also update the GlobalData values that
 * AppUserManager checks before it asks again.
 */
using System.Globalization;

namespace VexaSDK;

/// <summary>The window that asks for a rating of the game. Players who like the game are sent to the store's page, all other players to the feedback.</summary>
/// <remarks>If a game uses its own template, the template needs the same outlets as "UI/EvaluateUI".</remarks>
public sealed class EvaluateUI : UIObject
{
    private const string ReportEventName = "pingjia";
    private const string StarsReportEventName = "xingpinjia";
    private const int MaxShowCount = 3;
    private const float NarrowCanvasWidth = 720;
    private const float ScaleOnNarrowCanvas = 0.66f;
    private const float MinUnscaledCanvasHeight = 950;

    private readonly EvaluateUIType evaluateType;
    private Action? closeCallBack;
    private IReadOnlyList<Image> imgChoiseStars = [];

    private EvaluateUI(EvaluateUIType type) => evaluateType = type;

    private bool IsAlive => gameObject.IsAlive();

    /// <summary>
    /// Fewest stars that lead to the store. In mode "2.4", 4 stars open it and 3 lead to the
    /// feedback question; in mode "2.1", a single star is enough.
    /// </summary>
    private int MinStarsForStore => evaluateType switch
    {
        EvaluateUIType.new2Point5 => 5,
        EvaluateUIType.new2Point1 => 1,
        _ => 4,
    };

    /// <summary>Opens the window. Whether it is time for this is decided by <see cref="AppUserManager.ShowEvaluate_M(Action)"/>.</summary>
    /// <param name="mode">One of <see cref="EvaluateDefine"/>. The mode and the template of the first call are used for the whole game.</param>
    /// <param name="template">The game's own template; null for the framework's template.</param>
    public static void ShowEvaluateUI(string? mode, SceneObject? template, Action? closeCallBack)
    {
        var shown = PerGame<InstanceHolder>.Instance;
        // A closed window is only hidden, so it is reused here. A new one is made only if there is
        // none yet or its scene object is gone.
        if (shown.View is not { IsAlive: true })
            shown.View = Create(GetUIType(mode), template ?? PackedAssets.Load<SceneObject>("UI/" + nameof(EvaluateUI)));
        // Without a template there is no view, so nothing opens and the callback is not called.
        shown.View?.Open(closeCallBack);
    }

    /// <summary>
    /// Hides the pages first, so that only the one for this type is visible whatever the template
    /// had switched on. A page that the template lacks is skipped in this loop.
    /// </summary>
    protected override void InitializeComponent()
    {
        foreach (var page in (string[])["Old", "New", "XunWenpingjia"])
            objectList.GetValueOrDefault(page)?.SetActive(false);
        switch (evaluateType)
        {
            case EvaluateUIType.new2Point51:
                ShowRatingQuestion();
                break;
            case EvaluateUIType.old:
                ShowFeedbackButtons();
                break;
            default:
                ShowStars();
                break;
        }
    }

    /// <summary>
    /// A null or unknown mode, and also "2.5", "3.4" and "3.5", ends in the five-star variant.
    /// </summary>
    private static EvaluateUIType GetUIType(string? mode) => mode switch
    {
        EvaluateDefine.EvaluateType0 => EvaluateUIType.Close,
        EvaluateDefine.EvaluateType1 => EvaluateUIType.old,
        EvaluateDefine.EvaluateType2p1 => EvaluateUIType.new2Point1,
        EvaluateDefine.EvaluateType2p4 => EvaluateUIType.new2Point4,
        EvaluateDefine.EvaluateType2p51 => EvaluateUIType.new2Point51,
        _ => EvaluateUIType.new2Point5,
    };

    /// <summary>
    /// Sets the flag that makes AppUserManager refuse any further request, and saves it at once.
    /// </summary>
    private static void MarkRatingDone()
    {
        GlobalData.SetIsShowEvaluate(1);
        UserDataPrefs.OnSave();
    }

    /// <summary>
    /// In portrait, only a reference width of exactly 720 shrinks the window. In landscape, a
    /// canvas lower than 950 shrinks it in proportion: a height of 760 gives 760 / 950 = 0.8, while
    /// 1080 stays at 1.
    /// </summary>
    private static float GetScale(SceneObject? canvas)
    {
        if (canvas?.GetComponent<CanvasScaler>() is not { } scaler)
            return 1;
        if (AppSetting.IsPortrait)
            return scaler.ReferenceResolution.X == NarrowCanvasWidth ? ScaleOnNarrowCanvas : 1;
        return Math.Min(1, canvas.RectTransform.Rect.Height / MinUnscaledCanvasHeight);
    }

    private static EvaluateUI? Create(EvaluateUIType type, SceneObject? template)
    {
        if (template is null)
            return null;
        var view = new EvaluateUI(type);
        var windows = FerroxEntry.GetModule<UIModule>();
        var made = template.Clone();
        UIModule.StretchInParent(made.RectTransform, windows._GetUINode(nameof(EUINode.UIMessage)));
        view.initGameObject(made);
        view.transform.LocalScale = new Vector3(GetScale(windows.canvas));
        return view;
    }

    private void Open(Action? onClosed)
    {
        closeCallBack = onClosed;
        gameObject.SetActive(true);
        // Must come before Day is copied. AppUserManager refuses while the stored day is not
        // earlier than the current one, which limits the window to one opening a day.
        GlobalData.CheckNewDay();
        GlobalData.LastShowEvaluateUIDay = GlobalData.Day;
        var count = ++GlobalData.ShowEvaluateUICount;
        Report("open" + count);
        // The third opening sets the same flag as a rating, so a player who keeps postponing is
        // not asked a fourth time.
        if (count >= MaxShowCount)
            GlobalData.SetIsShowEvaluate(1);
        UserDataPrefs.OnSave();
    }

    private void ShowRatingQuestion()
    {
        Get("XunWenpingjia").SetActive(true);
        Get<Text>("XwTitle").Content = FerroxLang.Get("EvaluateUI.xunwenTitle");
        // "No" does not mark the rating as done, so the question can return on a later day until
        // the opening limit is reached.
        BindButton("btnXwNo", "EvaluateUI.xunwenNo", Close);
        BindButton("btnXwGoEvaluate", "EvaluateUI.xunwenYes", () =>
        {
            MarkRatingDone();
            AppUserManager.Instance.ShowEvaluate();
            Close();
        });
    }

    private void ShowFeedbackButtons()
    {
        Get("Old").SetActive(true);
        Get<Button>("btnUnLike").AddClick(() =>
        {
            Report("feedback");
            AppUserManager.Instance.ShowFeedback();
            MarkRatingDone();
            Close();
        });
        Get<Button>("btnWait").AddClick(Postpone);
        Get<Button>("btnGoEvaluate").AddClick(() =>
        {
            Report("like");
            AppUserManager.Instance.ShowEvaluate();
            MarkRatingDone();
            Close();
        });
    }

    private void ShowStars()
    {
        Get("New").SetActive(true);
        Get<Text>("New_title").Content = FerroxLang.Get("EvaluateUI.Title");
        Get<Text>("New_Des").Content = FerroxLang.Get("EvaluateUI.Des");
        // These two answers need not mark the rating as done: they become visible only after Rate,
        // which has already done so.
        BindButton("NewBtnFasle", "EvaluateUI.False", Close);
        BindButton("NewBtnTrue", "EvaluateUI.True", () =>
        {
            AppUserManager.Instance.ShowFeedback();
            Close();
        });
        BindButton("NewBtnNext", "EvaluateUI.Ignore", Postpone);
        // The name of each star button has to be its number, because Rate reads the number of
        // stars from it.
        foreach (var star in Get("NoChoise").GetComponentsInChildren<Button>())
            star.Clicked.Add(() => Rate(star.Name));
        imgChoiseStars = Get("Choise").GetComponentsInChildren<Image>();
        SetFeedbackQuestionVisible(false);
    }

    private void BindButton(string button, string words, Action click)
    {
        Get(button).GetComponentInChildren<Text>()?.Content = FerroxLang.Get(words);
        Get<Button>(button).AddClick(click);
    }

    /// <summary>
    /// Any number of stars counts as a finished rating, even one that leads to feedback. A name
    /// that is not a number counts as 0 stars, which is below every threshold.
    /// </summary>
    private void Rate(string star)
    {
        _ = int.TryParse(star, CultureInfo.InvariantCulture, out var stars);
        MarkRatingDone();
        Report("click" + stars);
        if (stars >= MinStarsForStore)
        {
            AppUserManager.Instance.ShowEvaluate();
            Close();
            return;
        }

        // Lights the images up to the chosen star: for 3 stars, those with index 0 to 2 are shown
        // and the others hidden.
        for (var i = 0; i < imgChoiseStars.Count; i++)
            imgChoiseStars[i].SceneObject.SetActive(i < stars);
        SetFeedbackQuestionVisible(true);
    }

    /// <summary>
    /// Swaps the two states of the star page: before a choice only the postpone button shows,
    /// afterwards the chosen stars and the two feedback answers.
    /// </summary>
    private void SetFeedbackQuestionVisible(bool isAsked)
    {
        foreach (var name in (string[])["Choise", "NewBtnTrue", "NewBtnFasle"])
            Get(name).SetActive(isAsked);
        Get("NewBtnNext").SetActive(!isAsked);
    }

    private void Postpone()
    {
        Report("close");
        Close();
    }

    private void Close()
    {
        // Hiding comes before the callback, so a callback that opens the window again does not
        // have it hidden afterwards.
        gameObject.SetActive(false);
        closeCallBack?.Invoke();
    }

    /// <summary>
    /// The yes/no question and the type Close match neither branch, so nothing is reported for
    /// them.
    /// </summary>
    private void Report(string label)
    {
        if (evaluateType == EvaluateUIType.old)
            ReportManager.Instance.ReportEvent(ReportEventName, label);
        else if (evaluateType is EvaluateUIType.new2Point1 or EvaluateUIType.new2Point4 or EvaluateUIType.new2Point5)
            ReportManager.Instance.ReportEvent(StarsReportEventName, label);
    }

    private sealed class InstanceHolder
    {
        public EvaluateUI? View;
    }
}
