/*
 * Turns the answer that a player picked into changes of the game. ExploreEventControl passes in
 * the answer's actions, which run one by one, each inside its own error handling, and a switch on
 * the key hands the parsed values to the facade, the item control or the event control. Nothing is
 * kept here between calls. The row is the answered event, needed to finish it and to name it in
 * the log.
 */
using System.Globalization;

namespace Proj_pavik;

/// <summary>Carries out the effects of the player's answers to events.</summary>
public static class ExploreEventInterpreter
{
    private static ExploreDataFacade ExploreDataFacade => ExploreSystemControl.DataFacade;

    /// <summary>Runs all actions in their order, also those after the one that ends the event.</summary>
    public static void Interpreter(IReadOnlyList<EAction> actions, ExEvent row)
    {
        // The row stays the same even after an action has opened another event.
        foreach (var action in actions)
            Interpreter(action, row);
    }

    /// <summary>Carries out one action. An action with an unreadable value is only logged, so that the player isn't stuck in the event.</summary>
    public static void Interpreter(EAction action, ExEvent row)
    {
        // Only unreadable or too large numbers are caught; any other exception also stops the
        // actions that follow.
        try
        {
            RunAction(action, row);
        }
        catch (Exception failure) when (failure is FormatException or OverflowException)
        {
            Log.Error($"The event {row.id} skips the action {action.Key} with '{string.Join(", ", action.values)}': {failure.Message}");
        }
    }

    private static void RunAction(EAction action, ExEvent row)
    {
        switch (action.Key)
        {
            case EActionKey.AddFuel:
                ExploreDataFacade.AddFule(action.GetInt(0));
                break;
            // Without a second value GetInt returns 0, so the honour is added directly.
            case EActionKey.AddHonour:
                ExploreDataFacade.AddHonour(ItemWayInfo.Explore, action.GetInt(0), asReward: action.GetInt(1) != 0);
                break;
            case EActionKey.OpenEvent:
                ExploreSystemControl.EventCtrl.OpenEvent(action.GetInt(0));
                break;
            case EActionKey.FinishEvent or EActionKey.FinishEventAlias:
                ExploreSystemControl.Instance.FinishEvent(row);
                break;
            // This changes the number in memory only, whereas AddFule also saves.
            case EActionKey.SetData:
                ExploreDataFacade.SetData(action.GetStr(0), action.GetInt(1));
                break;
            case EActionKey.AddData:
                ExploreDataFacade.AddData(action.GetStr(0), action.GetInt(1));
                break;
            case EActionKey.SetTempData:
                ExploreDataFacade.Temp_SetData(action.GetStr(0), action.GetInt(1));
                break;
            case EActionKey.AddTempData:
                ExploreDataFacade.Temp_AddData(action.GetStr(0), action.GetInt(1));
                break;
            case EActionKey.GiveItems:
                TempDataManager.Instance.ShowAndGive(ItemDropHelper.TwoValue2Item(ParseNumbers(action)), ItemWay.产出_探索给予物品事件);
                break;
            case EActionKey.TakeItems:
                UserItemControl.I.ForceUse(ItemWayInfo.Explore, ParseNumbers(action), showLack: false);
                break;
            case EActionKey.ClearItems:
                foreach (var item in ParseNumbers(action))
                    UserItemControl.I.ClearItem(ItemWayInfo.Explore, item);
                break;
            // The change adds to the present offset, within the row's limits: 250 after 100 gives
            // 350, which is 3.5 percent.
            case EActionKey.ChangeSmugglePrice:
                ExploreDataFacade.ChangeSmugglePirceFloating(action.GetInt(0), action.GetInt(1));
                break;
        }
    }

    /// <summary>
    /// Parses the whole list before any item is touched, so one bad value skips the entire action.
    /// </summary>
    private static int[] ParseNumbers(EAction action) => [.. action.values.Select(static value => int.Parse(value, CultureInfo.InvariantCulture))];
}
