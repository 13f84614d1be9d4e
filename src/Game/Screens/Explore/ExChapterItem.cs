/*
 * Fills the marker of one voyage with its name, progress and lock text, and sizes it. SetItemInfo
 * does the work; IMapMarker.Show forwards only the id to it. The lock rule and the lock text come
 * from ExploreChapterItem, so the marker and the cell of a voyage agree on them. Parts are looked
 * up by path, and a missing one throws.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The marker of a voyage on the map of all voyages.</summary>
public sealed class ExChapterItem : Component, IMapMarker
{
    // The sizes of the markers for the first voyages. All other markers keep the size that their template has.
    private static readonly (float Scale, float Height)[] MarkerSizes = [(1, 0.75f), (0.75f, 0.8f), (0.9f, 0.9f), (1, 1)];

    public int ChapterID { get; private set; }

    public bool IsActive => SceneObject.ActiveInHierarchy;

    public Vector3 LocalPos => Transform.LocalPosition;

    private Transform Container => Find("Container");

    private Transform PictureTransform => Find("Container/bg");

    void IMapMarker.Show(int id, int current, Camera camera) => SetItemInfo(id);

    public void SetItemInfo(int chapter)
    {
        // Must be set before SetProgress runs below, which reads it to look up the percentage.
        ChapterID = chapter;
        PictureTransform.GetComponent<SelectChapterInfo>()?.SetChapter(chapter);
        // Without a row, the marker keeps the texts, panels and size that it had.
        if (ExChapterDictionary.GetParam(chapter) is not { } voyage)
            return;
        var isOpen = ExploreChapterItem.IsVoyageUnlocked(voyage);
        SetText("BG_info/Text_name", LangText.GetText(voyage.name));
        SetText("BG_info/Text_ex", LangText.GetText("ExProgress1"));
        SetText("BG_unlock/Text_unlock", ExploreChapterItem.GetLockText(voyage, "ExUnLockChapter"));
        Find("Container/Canvas/BG_info").SceneObject.SetActive(isOpen);
        Find("Container/Canvas/BG_unlock").SceneObject.SetActive(!isOpen);
        SetProgress();
        // Voyage 2 uses index 1: the container is scaled by 0.75 and the picture inside it by 0.8
        // in height, which gives 0.75 × 0.8 = 0.6 of the full height. Ids outside 1 to 4 have no
        // entry.
        if (chapter < 1 || chapter > MarkerSizes.Length)
            return;
        SetScale(MarkerSizes[chapter - 1].Scale);
        SetBgScaleY(MarkerSizes[chapter - 1].Height);
    }

    public void SetProgress() => SetText("BG_info/Text_Progress", $"{ExploreSystemControl.DataFacade.GetProgress(ChapterID)}%");

    public void SetScale(float scale) => Container.LocalScale = new Vector3(scale);

    /// <summary>
    /// Stretches the picture alone, because the texts are under Container/Canvas.
    /// </summary>
    public void SetBgScaleY(float height) => PictureTransform.LocalScale = new Vector3(1, height, 1);

    public void SetActive(bool isShown) => SceneObject.SetActive(isShown);

    public void StartShowEffect(int chapter) => SetActive(true);

    public void SetItemPos(float x, float y, float z) => Transform.LocalPosition = new Vector3(x, y, z);

    private Transform Find(string path) => Transform.Find(path) ?? throw new FerroxException($"The marker '{SceneObject.Name}' lacks its part '{path}'.");

    private void SetText(string part, string words) => Find("Container/Canvas/" + part).GetComponent<Text>()!.Content = words;
}
