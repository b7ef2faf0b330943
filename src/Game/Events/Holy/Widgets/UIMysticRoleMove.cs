/*
 * Builds the walking figures, gives them spirits from a shrinking list and moves them to and fro
 * by one shared clock. PickSpirits dresses only figures that OnBuilt has already made.
 */
namespace Game.Events.Holy;

/// <summary>Spirits that stroll to and fro across this widget; others come each time it is shown, until all have had their turn.</summary>
public sealed class UIMysticRoleMove : Widget
{
    private const int Walkers = 2;
    private const float WalkerSize = 190;
    private const float Pace = 46;

    private readonly List<FigureView> _walkers = [];
    private readonly List<string> _notYetPicked = [];
    private float _clock;

    public void PickSpirits()
    {
        foreach (var walker in _walkers)
        {
            // Checked for each walker, so the list may run out and be refilled between two picks.
            if (_notYetPicked.Count == 0)
            {
                _notYetPicked.AddRange(Rows<MysticRow>.All.Select(row => row.spine));
            }

            var name = _notYetPicked[Rng.Cosmetic.Next(_notYetPicked.Count)];
            _notYetPicked.Remove(name);
            (walker.Figure, walker.Motion) = (name, "walk");
        }
    }

    protected override void OnBuilt()
    {
        for (var i = 0; i < Walkers; i++)
        {
            // The first walker gets a bottom of 1 * 190 / 5 = 38 and the second 0.
            var walker = WidgetBuilder.Create<FigureView>(this);
            (walker.Size, walker.Left, walker.Bottom) = (new Vector2(WalkerSize), 0, (Walkers - 1 - i) * WalkerSize / 5);
            _walkers.Add(walker);
        }
    }

    protected override void Tick(float seconds)
    {
        _clock += seconds;
        // At least 1, because the path length below is a divisor.
        var way = Math.Max(1, Bounds.Width - WalkerSize);
        for (var i = 0; i < _walkers.Count; i++)
        {
            // The path is there and back, 2 * way long. With a way of 100, a walked of 130 gives
            // 100 - 30 = 70, heading left. The second walker starts one way further on and goes a
            // quarter faster.
            var walked = ((_clock * Pace * (1 + (i / 4f))) + (i * way)) % (2 * way);
            _walkers[i].LocalPosition = new Vector2(way - Math.Abs(way - walked), 0);
            _walkers[i].Facing = walked < way ? Facing.Right : Facing.Left;
        }
    }
}
