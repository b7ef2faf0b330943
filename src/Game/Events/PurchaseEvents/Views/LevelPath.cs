/*
 * Lays out level stops, the dots between them and the hero, all placed by PlaceOf so that they
 * stay on one curve. Show builds the land and the cells; StandOn then moves the hero and leaves
 * the level in _focus, and Tick scrolls there once the scroll view has a range. Stops must be
 * listed in order from level 1, because Tick finds a cell by level minus one.
 */
namespace Game.Events.PurchaseEvents;

/// <summary>A winding path of levels that climbs a meadow, with the player's hero standing on the current one.</summary>
public sealed class LevelPath : Widget
{
    private const float StepHeight = 250;
    private const float Swing = 130;
    private const float FirstStopHeight = 420;
    private const float Headroom = 560;
    private const float RewardDistance = 250;
    private const int DotsPerStep = 6;
    private const int MostPrizes = 3;

    /// <summary>
    /// The level still to be scrolled to; 0 when there is none.
    /// </summary>
    private int _focus;

    public EventMeadow Meadow => Parts.Meadow;

    private LevelPathComponents Parts => field ??= LevelPathComponents.Bind(this);

    public void Show(IReadOnlyList<LevelStop> stops, int current)
    {
        // Ten stops give 420 + 2500 + 560 = 3480.
        Parts.Land.Height = FirstStopHeight + (stops.Count * StepHeight) + Headroom;
        // Three stops give 12 dots. At least one stop is needed, as Range throws on a negative
        // count.
        Parts.Dots.Show([.. Enumerable.Range(0, (stops.Count - 1) * DotsPerStep)], (dot, index) =>
        {
            // Dots sit at fractions of a level: index 9 gives 2.5, halfway from level 2 to 3.
            var level = 1 + ((float)index / DotsPerStep);
            dot.Root.LocalPosition = PlaceOf(level);
            dot.Root.Color = Theme.ColorOf(level < current ? "text-gold" : "paper");
        });
        Parts.Stops.Show(stops, (cell, stop) => ShowStop(cell, stop, stop.Level == current));
    }

    /// <summary>Scrolls to a level and puts the hero there, after a win with a leap from the level before.</summary>
    public void StandOn(int level, bool isAfterWin)
    {
        _focus = level;
        Parts.Hero.ShowRole(Player.GetInstance().CurrentRoleID);
        // A leap still under way would otherwise carry the hero off the place set next.
        Parts.Hero.KillTweens();
        Parts.Hero.LocalPosition = PlaceOf(isAfterWin ? Math.Max(1, level - 1) : level);
        if (isAfterWin)
        {
            Parts.Hero.TweenLocalPosition(PlaceOf(level), 1).WithDelay(0.5f).OnStart(() => Parts.Hero.PlayOnce("stomp"));
        }
    }

    // The scroll view knows its range only once it has been laid out.
    protected override void Tick(float seconds)
    {
        if (_focus > 0 && Parts.Scroll.MaxOffset.Y > 0)
        {
            Parts.Scroll.Offset = Parts.Scroll.OffsetCentering(Parts.Stops[_focus - 1].Root);
            _focus = 0;
        }
    }

    /// <summary>
    /// The cosine is -1 at odd levels and 1 at even ones, which makes the zigzag: level 1 is at
    /// (-130, -420), level 2 at (130, -670), and 2.5 in the middle at (0, -795).
    /// </summary>
    private static Vector2 PlaceOf(float level) =>
        new(Swing * MathF.Cos(level * MathF.PI), -FirstStopHeight - ((level - 1) * StepHeight));

    private static void ShowStop(LevelPathComponents.Stop cell, LevelStop stop, bool isCurrent)
    {
        var place = cell.Root.LocalPosition = PlaceOf(stop.Level);
        cell.Root.Name = $"Level{stop.Level}";
        // Completion wins over the rest; the current level still looks locked while its wait runs.
        cell.Pad.Show(stop.IsCompleted ? "ui-stop-done" : isCurrent && stop.WaitSeconds <= 0 ? "ui-stop-now" : "ui-stop-lock");
        cell.Number.Text = $"{stop.Level}";
        cell.Hard.Active = stop.IsHard;
        cell.Wait.Active = stop.WaitSeconds > 0;
        cell.WaitText.Text = TimeHelper.GeneralTimeFormat_3Parts(stop.WaitSeconds);
        cell.Box.Active = stop.OpenBox != null;
        cell.Box.Clicked.Set(() => stop.OpenBox?.Invoke(cell.Box.Position));
        cell.Glow.Active = stop.IsBoxReady;
        cell.Prize.Active = stop.DropID > 0;
        // Prize and box go to the stop's outer side: left at odd levels, right at even ones.
        cell.Prize.LocalPosition = cell.Box.LocalPosition = new Vector2(MathF.Sign(place.X) * RewardDistance, 0);
        if (cell.Prize.Active)
        {
            cell.Prize.Show([.. DropSystem.GetInstance().GetPossibleDrop(stop.DropID).Items.Take(MostPrizes)]);
        }
    }
}
