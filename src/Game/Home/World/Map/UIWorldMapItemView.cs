/*
 * Draws one land in one of three states: locked, under way or cleared. SetData must come first, as
 * it stores the land and creates the stops and dashes; then ShowLocked, ShowPresent or ShowCleared
 * picks a chapter and a height and passes them to the shared Show. Show stores the chapter before
 * it draws stops and prize, because both read it. Progress and prize records come from
 * WorldMapProxy at each drawing.
 */
namespace Game.Home;

/// <summary>One land on the map: its street with five chapter stops, how far the player has come in it, and its prize.</summary>
public sealed class UIWorldMapItemView : Widget
{
    private const int Chapters = 5;
    private const int DashesBetweenStops = 3;
    private const float FirstStopX = 150;
    private const float StopDistance = 180;
    private const float VeilSeconds = 0.4f;
    private const float LockedHeight = 400;
    private const float ClearedHeight = 620;
    private const float HeightWithHero = 726;
    private const float LockedStopDrop = 26;
    private const int NoChapter = -1;

    private static readonly float[] StopY = [110, 82, 116, 86, 106];
    /// <summary>
    /// One entry per stop, as in StopY; both must grow with Chapters.
    /// </summary>
    private static readonly string[] Guards = ["", "foe-soldier-drummer", "foe-soldier", "foe-soldier-shield", ""];

    /// <summary>
    /// NoChapter (-1) while locked, 0 to 4 for the stop under way, and 5 once cleared; RoleSpot
    /// clamps it to a real stop.
    /// </summary>
    private int _chapter;

    public WorldMapTableData Land { get; private set; } = null!;

    /// <summary>The stop that the hero has reached.</summary>
    public Widget RoleSpot => Parts.Stops[Math.Clamp(_chapter, 0, Chapters - 1)].Root;

    /// <summary>
    /// Both ends count: levels 21 to 40 make 20.
    /// </summary>
    private int Levels => Land.maxLevelID - Land.minLevelID + 1;

    private RTSWorldMapItemData Record => WorldMapProxy.GetInstance().GetWorldMapItemData(Land.mainLandID);

    private UIWorldMapItemComponents Parts => field ??= UIWorldMapItemComponents.Bind(this);

    public void SetData(WorldMapTableData land)
    {
        Land = land;
        Name = $"Land{land.mainLandID}";
        Parts.Street.Land = land.backgroundImage_map;
        Parts.Title.Key = land.mapTitleKey;
        Parts.FirstLevel.Active = land.mainLandID > 1;
        Parts.Medal.Show(land.chapterBadge);
        Parts.Houses.Show(land.Houses, (house, figure) => house.Root.ShowHouse(figure, land));
        // Four stretches between five stops, three dashes each: 12.
        Parts.Dashes.Count = (Chapters - 1) * DashesBetweenStops;
        Parts.Stops.Count = Chapters;
        Parts.Collect.Clicked.Set(GetAwards);
    }

    /// <summary>A land that lies ahead, as a low strip under a veil.</summary>
    public void ShowLocked()
    {
        Show(LockedHeight, NoChapter);
        // Names the land before this one as the one to finish.
        Parts.Status.Format("world_locked", Localization.Format(LevelCatalogue.Lands.GetTitle(Land.mainLandID - 1)));
        Parts.Status.Color = Theme.ColorOf("text-lilac");
    }

    public void ShowPresent(int levelID)
    {
        // Counts the levels before the current one. In a land of levels 21 to 40, level 30 gives
        // 9, and 9 * 5 / 20 puts the hero at chapter 2. The clamp to 19 keeps the chapter at 4 or
        // less, since 5 would mean cleared.
        var passed = Math.Clamp(levelID - Land.minLevelID, 0, Levels - 1);
        Show(HeightWithHero, chapter: passed * Chapters / Levels);
        // Added after the chapter is worked out, so a passed last level fills the bar to 20 / 20
        // without moving the hero off the last stop.
        passed += LevelHelper.GetInstance().LevelReminder.PassCount(levelID) > 0 ? 1 : 0;
        Parts.Status.Format("world_chapter", _chapter + 1, Chapters);
        Parts.Status.Color = Theme.ColorOf("text-gold");
        Parts.Progress.Value = (float)passed / Levels;
        Parts.ProgressText.Text = $"{passed} / {Levels}";
    }

    /// <param name="hasHero">Leaves room for the hero on the last stop.</param>
    public void ShowCleared(bool hasHero)
    {
        Show(hasHero ? HeightWithHero : ClearedHeight, chapter: Chapters);
        // Without an end time the text that needs no date is chosen.
        Parts.Status.Format(Record.EndTimeStamp > 0 ? "world_cleared_on" : "world_cleared", TimeHelper.ConvertLong2DT(Record.EndTimeStamp));
        Parts.Status.Color = Color.White;
    }

    /// <summary>Draws the veil over the land, until <see cref="LiftVeil"/>.</summary>
    public void Veil() => Parts.Veil.Alpha = 1;

    public Tween LiftVeil() => Parts.Veil.TweenAlpha(0, VeilSeconds).Unscaled();

    private static void Place(Widget widget, Vector2 point) => (widget.CenterX, widget.CenterY) = (point.X, point.Y);

    /// <summary>
    /// Stop 2 lies at x 150 + 2 * 180 = 510 and y 116, or y 142 in a locked land.
    /// </summary>
    private Vector2 StopPoint(int index) =>
        new(FirstStopX + StopDistance * index, StopY[index] + (_chapter == NoChapter ? LockedStopDrop : 0));

    private void Show(float height, int chapter)
    {
        Parts.FirstLevel.Text = LevelCatalogue.Find(Land.minLevelID)?.NumberedName ?? "";
        var (isLocked, isCleared) = (chapter == NoChapter, chapter == Chapters);
        // Must precede ShowStops and ShowPrize, or they would draw the previous state.
        _chapter = chapter;
        Parts.Street.Zoom = isLocked ? 0.56f : 0.86f;
        Parts.Street.Road = isLocked ? 150 : 200;
        Parts.Veil.Alpha = isLocked ? 1 : 0;
        Parts.Padlock.Active = isLocked;
        Parts.Town.Active = Parts.Progress.Active = !isLocked && !isCleared;
        Parts.Ruins.Active = Parts.Strollers.Active = Parts.Medal.Active = isCleared;
        // A negative next ID means that no land follows.
        Parts.LastLand.Active = isCleared && LevelCatalogue.Lands.GetNextMainLandID(Land.mainLandID) < 0;
        ShowStops();
        ShowPrize();

        // A second row of prizes pushes the stops down instead of covering them.
        Height = height + Parts.Prizes.ExtraHeight;
    }

    private void ShowStops()
    {
        foreach (var (index, stop) in Parts.Stops.Index())
        {
            Place(stop.Root, StopPoint(index));
            // With chapter 2, stops 0 and 1 are done, 2 is current, 3 and 4 are locked. At -1 all
            // are locked, at 5 all are done.
            stop.Root.Show(index < _chapter ? "ui-stop-done" : index == _chapter ? "ui-stop-now" : "ui-stop-lock");
            stop.Root.Size = index == _chapter ? new Vector2(150, 120) : new Vector2(112, 90);
            stop.Tick.Active = index < _chapter;
            stop.Number.Text = index > _chapter ? $"{index + 1}" : "";
            // Guards appear only ahead of the hero in a land under way.
            stop.Guard.Figure = _chapter != NoChapter && index > _chapter ? Guards[index] : "";
        }

        foreach (var (index, dash) in Parts.Dashes.Index())
        {
            // Dash 7 gives stretch 2 and step 1, so it sits at 0.37 + 0.13 = 0.5, halfway between
            // stops 2 and 3. Steps 0 and 2 fall at 0.37 and 0.63.
            var (from, step) = Math.DivRem(index, DashesBetweenStops);
            var point = Vector2.Lerp(StopPoint(from), StopPoint(from + 1), 0.37f + 0.13f * step);
            Place(dash.Root, point);
            dash.Root.Alpha = from < _chapter ? 1 : 0.5f;
        }
    }

    private void ShowPrize()
    {
        // The button and the dot need both a cleared land and an uncollected prize.
        var isWaiting = _chapter == Chapters && !Record.AlreadyCollectedAward;
        Parts.Prizes.ShowDrop(Land.dropID_award);
        foreach (var card in Parts.Prizes.Cards)
        {
            card.Root.IsClaimed = Record.AlreadyCollectedAward;
        }

        Parts.PrizeTitle.Key = isWaiting ? "world_prize_waits" : "通关奖励文本key01";
        Parts.PrizeTitle.Color = Theme.ColorOf(isWaiting ? "text-gold" : "text-lilac");
        Parts.Collect.Active = Parts.Dot.ActiveValue = isWaiting;
    }

    private void GetAwards()
    {
        // Collects only for lands below the current one, and shows nothing when the proxy returns
        // no prize. ShowPrize then redraws the cards as claimed and removes the button.
        if (Land.mainLandID < WorldMapProxy.CurrentLandID && WorldMapProxy.GetInstance().CollectAward(Land) is { } prize)
        {
            UICommonTools.ShowRewards(prize);
            ShowPrize();
        }
    }
}
