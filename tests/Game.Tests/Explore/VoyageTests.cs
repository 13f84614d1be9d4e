/*
 * Checks the shipped voyage and event tables: the average rewards of a month, the prices of
 * merchants, and the order in which events turn up. The first test adds up average loot over all
 * voyages with the help of AverageExploreLoot, and the second compares figures within the
 * merchants' rows. The third plays each voyage through, drawing an event and leaving it before the
 * next draw.
 */
using Proj_pavik;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests the voyages that the game ships.</summary>
public sealed class VoyageTests : IDisposable
{
    private const int AlloyItemId = 2001, SparePartsItemId = 2003;

    private readonly PlayerRun player = new();

    private static ExploreDataFacade ExploreDataFacade => ExploreSystemControl.DataFacade;

    public void Dispose() => player.Dispose();

    [Fact]
    public void AMonthOfExploringBringsTheExpectedRewards()
    {
        const int Days = 30;
        var (found, forStars) = (new Dictionary<int, double>(), 0.0);
        // Flies one voyage after the other, each with its story first. All flights that are left of the month go to the last voyage.
        var flights = Days * AverageExploreLoot.FlightsPerDay;
        foreach (var voyage in ExChapterDictionary.GetParamList())
        {
            // A voyage with a successor takes exactly its Times flights, and one without takes
            // what remains. This relies on the table listing the voyages in order.
            var flown = ExChapterDictionary.Contain(voyage.id + 1) ? voyage.Times : flights;
            flights -= flown;
            // Each story event uses up one flight, so only the rest bring average loot: 20 flights
            // with 3 story events would leave 17.
            var chances = flown - voyage.eventList.Length;
            var loot = voyage.eventList.SelectMany(static id => AverageExploreLoot.GetEventItems(ExEventDictionary.GetParam(id)!))
                .Concat(AverageExploreLoot.GetItemsPerFlight(voyage).Select(one => (one.Item, one.Count * chances)));
            foreach (var (item, count) in loot)
            {
                // Counts can be negative, as for gold that is spent, so a total may fall below 0.
                found[item] = found.GetValueOrDefault(item) + count;
                forStars += AverageExploreLoot.ConvertCratesAndRenown(item, count, voyage)
                    .Where(static used => CampaignPlayer.IsStarUpgradeItem(used.Item))
                    .Sum(static used => used.Count);
            }

            // Each list holds item and count in turn, so Chunk(2) makes pairs of them. These
            // rewards count towards the star upgrades only and are not added to the found items.
            int[][] quarters = [voyage.progress25, voyage.progress50, voyage.progress75, voyage.progress100];
            forStars += quarters.SelectMany(static rewards => rewards.Chunk(2))
                .Where(static reward => CampaignPlayer.IsStarUpgradeItem(reward[0]))
                .Sum(static reward => reward[1]);
        }

        Assert.InRange(found[Renown] / Days, 250, 320);
        Assert.InRange(found.Where(static one => AverageExploreLoot.IsCrate(one.Key)).Sum(static one => one.Value) / Days, 1.8, 2.2);
        Assert.InRange(forStars / Days, 2.7, 3.3);
        // Over the month exploring must cost more gold than it brings, while alloy and spare parts
        // must not turn up at all, not even with a count of 0.
        Assert.True(found[Gold] < 0 && !found.ContainsKey(AlloyItemId) && !found.ContainsKey(SparePartsItemId));
    }

    [Fact]
    public void AMerchantsGoodsAreCheaperThanBeforeABattle()
    {
        const int Merchant = 21;
        foreach (var offer in ExEventDictionary.GetParamList().Where(static row => row.uiType == Merchant))
        {
            var goods = UserItemControl.I.DropPoolManager.GetSinglePoolItem(offer.extrainfo[0]);
            var elsewhere = goods.Num * STRItemDictionary.GetParam(goods.ID)!.NeedGold;
            // The ID is the same on both sides and is there so that a failure names the offer.
            // Entry 2 must equal the usual price of the whole lot, and entry 3, the merchant's
            // price, must be at least 1 below it.
            Assert.Equal((offer.id, elsewhere), (offer.id, ExeventExtra.GetInt(offer, 2)));
            Assert.InRange(ExeventExtra.GetInt(offer, 3), 1, elsewhere - 1);
        }
    }

    [Fact]
    public void NoEventRepeatsEarlyAndCollectorsComeAfterTheirItem()
    {
        const int Collects = 14;
        foreach (var voyage in ExChapterDictionary.GetParamList())
        {
            ExploreDataFacade.ChangeChapter(voyage.id);
            var met = new List<ExEvent>();
            // Ends when no event is left or when one is drawn a second time.
            while (ExploreDataFacade.RandomExEvent() is { } next && !met.Contains(next))
            {
                // A collector wants the item in entry 2, so an event met earlier on the same
                // voyage must have given it.
                if (next.uiType == Collects)
                    Assert.Contains(
                        met.SelectMany(AverageExploreLoot.GetEventItems),
                        found => found.Item == Utils_Mathf.StrToInt(next.extrainfo[2]) && found.Count > 0);
                met.Add(next);
                ExploreSystemControl.Instance.LeaveEvent(next);
            }

            // Each weighted event that the voyage allows must come before the first repeat. A
            // superset is enough, so other events may be met as well.
            Assert.Superset(
                ExEventDictionary.GetParamList().Where(row => row.Weight > 0 && ExploreEventControl.CheckChapterLimit(row, voyage.id)).ToHashSet(),
                met.ToHashSet());
            Assert.True(met.Count <= voyage.Times);
        }
    }
}
