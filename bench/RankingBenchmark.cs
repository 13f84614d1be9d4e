/*
 * Times one frame of scrolling by a single row through a list of 500 ranked players. Prepare opens
 * the window and pages through the list to load its places, while FillRankResponse answers each
 * response that lacks player data with a filled one. The returned action moves the list back and
 * forth between its ends, and throws if the cell count changes or the list doesn't reach the row.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Bench;

/// <summary>Measures the ladder's whole ranking, scrolled through its window.</summary>
internal static class RankingBenchmark
{
    private const int PlaceCount = 500;
    private const int FramesUntilIdle = 60;

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    public static Action Prepare()
    {
        var game = new HeadlessGame();
        Runtime.Current.Scenes.OpenEmptyScene("Empty");
        UIModule.CloseAllNow();
        MsgDispatcher.AddEventListener(MyGlobalEventType.GetRankResponse, FillRankResponse);
        NewInfinityControl.I.RankDataUpdate();
        UIModule.Show<NewInfinityRankListUI>(0, 1);
        game.RunIdleFrames(FramesUntilIdle);
        var list = UIModule.GetUI<NewInfinityRankListUI>()!.Get<DynamicList>("dynamicList");
        // The game asks for the next page when the end of the last one can be seen.
        for (var place = NewInfinityControl.PageCount; place <= PlaceCount; place += NewInfinityControl.PageCount)
        {
            // Places count from 1 but indexes from 0, so this centres the last place of the page
            // before.
            list.CenteredWithIndex(place - 1, 0);
            game.RunIdleFrames(3);
        }

        UpdateManager.Instance.SceneObject.SetActive(false);
        var cells = list.Transform.ChildCount;
        var row = PlaceCount - 1;
        var step = -1;
        return () =>
        {
            // Turns round at the ends: from row 499 the step stays -1 down to row 0, where it
            // becomes 1.
            step = row switch { 0 => 1, PlaceCount - 1 => -1, _ => step };
            row += step;
            list.CenteredWithIndex(row, 0);
            game.RunIdleFrames(1);
            if (list.Transform.ChildCount != cells || list.ShowMaxIdx < row)
                throw new InvalidOperationException("The ranking made another cell while it scrolled, or lacks places.");
        };
    }

    // Fills the places of the ranking with players, because no service answers here.
    private static void FillRankResponse(object?[]? args)
    {
        // The filled response sent below arrives here again. Its first place has ext set, so it is
        // left alone; without this check the method would keep answering itself.
        if (args is not [GetRankResponseData { data: { } page }] || page.list[0].ext is not null)
            return;
        var avatars = PlayerAvatarDictionary.GetParamList();
        MsgDispatcher.SendMessage(MyGlobalEventType.GetRankResponse, new GetRankResponseData
        {
            data = new GetRankData
            {
                page = page.page,
                list = page.list.ConvertAll(place => new RankStruct
                {
                    no = place.no,
                    score = 60,
                    ext = new RankExtendedData { nick = $"Player {place.no}", avatar = avatars[place.no % avatars.Count].avatarSprite },
                }),
            },
        });
    }
}
