/*
 * Walks the hexagonal chapter maps by clicking cells and checks what is found, kept and reset.
 * Start begins a run and then a visit, after which Map gives access to that visit's items, fog and
 * role. The run's buffs live in one proxy and the lasting progress of the chapters in another,
 * which is why a second Start can clear the first and keep the second. Explore plays a chapter to
 * its end with Visit as its single step.
 */
using Game.Modes.Urban;
using static Game.Modes.Urban.UrbanItemLogicType;

namespace Game.Tests;

public sealed class ChapterTests : IDisposable
{
    private readonly TestGame _game = TestGame.Light();

    private static UrbanActivatingChapterProxy Run => UrbanActivatingChapterProxy.GetInstance();

    private static CityWarSystem Map => CityWarScene.GetInstance().Visit!;

    private static UrbanChapterListProxy Chapters => UrbanChapterListProxy.GetInstance();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(101)]
    [InlineData(102)]
    [InlineData(103)]
    [InlineData(104)]
    [InlineData(105)]
    [InlineData(106)]
    [InlineData(107)]
    [InlineData(108)]
    public void AChapterCanBeWalkedToItsEndAndIsThenWhollyExplored(int chapterID)
    {
        var chapter = Rows<UrbanChapterItem>.Get(chapterID);
        Start(chapterID);
        Assert.Equal((0, chapter.TreasureChest1), chapter.Treasures(SmallTreasure));
        Assert.Equal((0, chapter.TreasureChest2), chapter.Treasures(BigTreasure));
        // Each picture named on the map must exist; empty names mean that a cell has none.
        var pictures = Map.Config.cells.SelectMany(cell => new[] { cell.Ground, cell.Scenery }).Where(name => name != "");
        Assert.All(pictures.Distinct(), name => Assert.NotNull(Art.Find(name)));

        Explore();

        Assert.DoesNotContain(Map.itemManager.GetItems(), item => item.IsGoal || item.Type is LockDoorForOneKey or Burning);
        Assert.Equal((true, 1f), (Chapters.IsChapterCompleted(chapterID), chapter.Progress));
        // Chapters that wait for this one must now be open to the player. Where none does, the
        // check passes with nothing to look at.
        Assert.All(Rows<UrbanChapterItem>.All.Where(next => next.UnlockID == chapterID), next => Assert.True(next.HasExploredEnough));
    }

    [Fact]
    public void AResetBringsBackPatrolsButNeitherTreasureNorCloud()
    {
        Start(101);
        var patrol = First(NormalMonster);
        First(SmallTreasure).Use();
        patrol.Settlement();
        // The settled patrol leaves an item with a new ID in its cell, from which a buff can be
        // chosen, so the cell is looked up again.
        var cart = Map.itemManager.At(patrol.Pos)!;
        Run.AddBuff(Run.TryCreateBuffToChoose(cart.ID)[0].ID);
        Map.Fog.ExpoloreRegion(patrol.Pos, 1);
        // Taken before the second Start, which must keep the cleared cloud, the collected treasure
        // and its 10 points but drop the buff.
        var (cloud, treasures) = (Chapters.GetFogKeys(101).Count(), Chapters.GetItems(101).Count());
        Assert.Equal((ChooseBuff, UrbanConstants.DynamicItemStartID + 1), (cart.Type, cart.ID));

        Start(101);

        Assert.Equal(NormalMonster, Map.itemManager.At(patrol.Pos)!.Type);
        Assert.Equal((cloud, treasures, 10), (Chapters.GetFogKeys(101).Count(), Chapters.GetItems(101).Count(), Chapters.GetScore(101)));
        Assert.Empty(Run.ChosenBuffs());
    }

    [Fact]
    public void ADoubledTreasurePaysTwiceButOnlyOnce()
    {
        Start(101);
        var (chest, before) = (First(BigTreasure), Diamonds());

        chest.Use(isDoubled: true);
        chest.Use();

        // The 300 diamonds come from the doubled use alone; the second Use must add nothing.
        Assert.Equal((300, 30), (Diamonds() - before, Chapters.GetScore(101)));

        static long Diamonds() => Wallet.GetNumber(GameConstants.CURRENCY_TYPE_DIAMOND);
    }

    [Fact]
    public void ABombTakesTheCratesThatHangTogetherAndNothingElse()
    {
        const int Crate = 209;
        Start(103);
        var bomb = First(Boom);
        // Two cells away, this crate doesn't touch the bomb's group, so it has to survive although
        // it can burn.
        Map.OnAddItem(Crate, bomb.Pos with { X = bomb.Pos.X + 2 });
        // Counts what doesn't ignite, after the extra crate was added. What remains is therefore
        // this number plus that one crate.
        var others = Map.itemManager.GetItems().Count(item => item.Config.Ignite != 1);

        bomb.Use();

        Assert.Equal(others + 1, Map.itemManager.GetItems().Count);
        Assert.NotNull(Map.itemManager.At(bomb.Pos with { X = bomb.Pos.X + 2 }));
    }

    [Fact]
    public void AnAltarKeepsItsThreeDifferentBuffsUntilTheyAreDrawnAnew()
    {
        Start(101);
        var offer = Run.TryCreateBuffToChoose(7);

        Assert.Equal(3, offer.Distinct().Count());
        // Asking again under the same key must return the stored offer, or a player could reopen
        // the altar until the buffs suit.
        Assert.Equal(offer, Run.TryCreateBuffToChoose(7));

        Run.UseBuffAd();
        Run.ClearBuffToChoose(7);
        Assert.Equal((false, 0), (Run.HasBuffAd(), Run.Data.ToChooseBuffs.Count()));
        // A settled fight makes the advertisement available again.
        First(NormalMonster).Settlement();
        Assert.True(Run.HasBuffAd());
    }

    private static UrbanItem First(int type) => Map.itemManager.GetItems().First(item => item.Type == type);

    private static void Start(int chapterID)
    {
        // The run must be started first, because the visit is built for the run's chapter.
        Run.Start(chapterID);
        CityWarScene.GetInstance().BeginVisit();
    }

    // Plays as a thorough player would: the nearest cell not tapped yet, and when there is none, the portal that was used longest ago.
    private void Explore()
    {
        HashSet<HexCell> tapped = [];
        var portals = Map.itemManager.GetItems().FindAll(item => item.Type == Portal);
        // Only jumps through portals count towards the limit of 12; ordinary steps end by
        // themselves as cells are used up.
        for (var jumps = 0; jumps < 12 && !Chapters.IsChapterCompleted(Map.ChapterID);)
        {
            var fresh = Map.Config.cells.Select(cell => cell.coord).Where(cell => !tapped.Contains(cell) && CanReach(cell));
            if (fresh.OrderBy(cell => HexGridUtility.GetDistance(cell, Map.role.Cell)).ToList() is [var next, ..])
            {
                var item = Map.itemManager.At(next);
                // A portal met along the way is walked to but not used, since using it would leave
                // the area before its other cells are done.
                Visit(next, isUsed: item?.Type != Portal);
                // A cell whose item was used up stays open for another visit, because something
                // else may now lie there, as after a fight. Empty cells and items that remain are
                // done.
                if (item is not { IsDead: true })
                {
                    tapped.Add(next);
                }
            }
            else if (portals.Find(portal => CanReach(portal.Pos)) is { } portal)
            {
                Visit(portal.Pos, isUsed: true);
                // False sorts before true and the order is otherwise kept, so the portal just used
                // moves to the end and the longest unused comes first.
                portals = [.. portals.OrderBy(other => other.Config == portal.Config)];
                jumps++;
            }
            else
            {
                // Nothing is within reach any more. The caller's assertions then fail on the
                // unfinished chapter, where a loop would never end.
                return;
            }
        }

        static bool CanReach(HexCell cell) => Map.FindPath(cell, []);
    }

    private void Visit(HexCell cell, bool isUsed)
    {
        Map.OnClick(cell);
        _game.Until(() => !Map.role.IsMoving, "the end of the walk");
        // The item is looked up after the walk, since the way there may have changed what lies in
        // the cell.
        if (isUsed && Map.itemManager.At(cell) is { } item)
        {
            // Monsters are settled directly as beaten, so no battle has to be played.
            if (item.Type is NormalMonster or SpecilMonster)
            {
                item.Settlement();
                return;
            }

            item.Use();
            _game.Play(1.2);
        }
    }
}
