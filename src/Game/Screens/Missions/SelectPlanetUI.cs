namespace Proj_pavik;

/// <summary>The planets of the campaign in a row, one for each chapter.</summary>
public sealed class SelectPlanetUI : Component
{
    /// <summary>The folder with the templates of the planets.</summary>
    public const string PlanetFolder = "planets/";

    private const float PlanetScale = 550;

    public SceneObject elementTemplate = null!;
    public Text chapterNameText = null!;
    public Button PreviousButton = null!;
    public Button NextButton = null!;

    private CenterOnChild centerOnChild = null!;
    private List<Chapter> chapters = [];
    private RectTransform[] cells = [];
    private Planet?[] planets = [];
    private int startChapter = 1;

    /// <summary>Called when a planet has come to the centre, with its chapter, and with the planet if it could be loaded.</summary>
    public Action<Chapter, Transform?>? OnCenterMoveFinishEvent { get; set; }

    /// <summary>Starts to load all planets. Once they are loaded, the planet of this chapter comes to the centre.</summary>
    public void InitUI(int chapterId)
    {
        startChapter = chapterId;
        centerOnChild.OnCenterMoveFinish = OnPlanetCentred;
        centerOnChild.OnStartDragEvent = static () => MsgDispatcher.SendMessage(MyGlobalEventType.OnStartDragMission);
        chapters = ChapterDictionary.GetParamList();
        cells = new RectTransform[chapters.Count];
        planets = new Planet?[chapters.Count];
        var all = new WaitAllFinishHandle(OnAllPlanetsLoaded, chapters.Count);
        for (var i = chapters.Count - 1; i >= 0; i--)
        {
            var place = i;
            cells[i] = elementTemplate.Clone(centerOnChild.GetComponent<ScrollView>()!.Content).RectTransform;
            AssetLoader.Instance.AsyncLoadPrefab(PlanetFolder + chapters[i].plant, template =>
            {
                if (!this.IsAlive())
                    return;
                if (template is not null)
                    AddPlanet(place, template);
                all.UpdateNum();
            });
        }
    }

    /// <summary>Puts the planet of that chapter into the centre.</summary>
    public void SetLayout(int chapterId) => centerOnChild.SetLayout(cells, GetChapterIndex(chapterId));

    /// <summary>Lets the row glide until the planet of that chapter is in the centre.</summary>
    public void ScrollToChapter(int chapterId) => centerOnChild.ScrollTo(GetChapterIndex(chapterId));

    /// <summary>Shows a beacon on each planet over the mission that the player can win next on this track.</summary>
    public void ShowBeacons(MissionMode mode)
    {
        for (var i = 0; i < planets.Length; i++)
        {
            var next = PlayDataManager.Instance.GetPlanetMissionID(chapters[i], mode);
            planets[i]?.Beacon.Show(PlayDataManager.Instance.GetMissionFinishState(next) == MissionFinishState.Unlock ? next : 0);
        }
    }

    /// <summary>Shows or hides the name of the chapter.</summary>
    public void SwitchHUD(bool on) => chapterNameText.SceneObject.SetActive(on);

    protected override void OnCreated()
    {
        centerOnChild = GetComponentInChildren<CenterOnChild>(includeInactive: true)!;
        elementTemplate.SetActive(false);
        PreviousButton.AddClick(() => centerOnChild.SetNext(next: false));
        NextButton.AddClick(() => centerOnChild.SetNext(next: true));
    }

    private int GetChapterIndex(int chapterId) => Math.Max(chapters.FindIndex(chapter => chapter.id == chapterId), 0);

    private void AddPlanet(int place, SceneObject template)
    {
        var item = cells[place].GetComponent<PlanetItem>()!;
        var planet = planets[place] = Planet.Create(template, chapters[place], item.Axis);
        planet.Transform.LocalScale = new Vector3(PlanetScale);
        item.Init(planet);
    }

    // Finds the place of the chapter with which the row begins, and puts its planet into the centre.
    private void OnAllPlanetsLoaded()
    {
        var place = chapters.FindIndex(chapter => chapter.id == startChapter);
        if (place < 0)
        {
            Log.Error($"PlanetID Error:{startChapter}");
            place = Math.Clamp(startChapter, 0, chapters.Count - 1);
        }

        centerOnChild.SetLayout(cells, place);
    }

    private void OnPlanetCentred(int place)
    {
        if (place < 0)
            return;
        OnCenterMoveFinishEvent?.Invoke(chapters[place], planets[place]?.Transform);
        chapterNameText.Content = LangText.GetText(chapters[place].chapterName);
    }
}
