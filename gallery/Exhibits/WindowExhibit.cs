namespace Pavik.Gallery;

/// <summary>A window as it stands once it is open, in each language.</summary>
internal sealed class WindowExhibit(Type type) : Exhibit(FolderOf(type), type.Name)
{
    private const int FramesUntilOpen = 45;

    public override IEnumerable<Picture> Show(Studio studio)
    {
        foreach (var example in WindowExamples.Of(type))
        {
            foreach (var language in Languages.Shipped)
            {
                Languages.Choose(language);
                if (example.Open() is not { } window)
                    yield break;
                studio.RunUntil(() => window.isInstance || window.m_isDispose);
                if (!window.isInstance)
                    throw new FerroxException("The window does not open.");
                example.Then?.Invoke(window);
                studio.Run(FramesUntilOpen);
                var isOnlyOne = !Languages.Matter(window.gameObject);
                yield return new Picture(Name, isOnlyOne ? "" : $"{language}", studio.TakePicture());
                FerroxEntry.GetModule<UIModule>().CloseAllNow();
                studio.Run();
                if (isOnlyOne)
                    break;
            }
        }
    }

    private static string FolderOf(Type type) => "UI/" + Path.GetDirectoryName(((BaseUI)Activator.CreateInstance(type)!).UIPath);
}
