/*
 * Walks the team's piece over the board one cell at a time and has the camera follow. Each step is
 * a tween whose completion starts the next one, and the caller's callback runs once the queue of
 * cells is empty. Placing the piece, a new move and disposal all stop the running walk first, so
 * two walks never pull at the position together.
 */
namespace Game.Modes.Urban;

/// <summary>The piece that stands for the team on the map.</summary>
public sealed class ChessRole(SceneCamera camera) : IDisposable
{
    private const int SightConfig = 355;
    private const float StepSeconds = 0.5f;
    private const float LeastTurn = 12;

    private readonly Scope _move = new();

    public int exploreRidus { get; } = BaseConfig.Int(SightConfig);

    public Vector2 Position { get; private set; }

    public HexCell Cell => CityWarMap.WorldToCell(Position);

    public bool FacesLeft { get; private set; }

    public bool IsMoving { get; private set; }

    public void PlaceOn(HexCell cell)
    {
        Stop();
        Position = CityWarMap.GetCellCenterWorld(cell);
        camera.LookAt(Position);
    }

    /// <summary>Replaces a running move, whose completion never runs.</summary>
    public void MoveByPath(IEnumerable<HexCell> path, Action onComplete)
    {
        Stop();
        Walk(new Queue<HexCell>(path), onComplete);
    }

    public void SetDir(Vector2 target)
    {
        // A target up to 12 pixels to either side keeps the old facing, while a diagonal step,
        // which moves 96 pixels sideways, is enough to turn the piece.
        if (Math.Abs(target.X - Position.X) > LeastTurn)
        {
            FacesLeft = target.X < Position.X;
        }
    }

    public void Dispose() => Stop();

    private void Stop()
    {
        _move.Dispose();
        IsMoving = false;
    }

    private void Walk(Queue<HexCell> path, Action onComplete)
    {
        IsMoving = path.TryDequeue(out var next);
        if (!IsMoving)
        {
            // An empty path gets here at once, before MoveByPath returns.
            onComplete();
            return;
        }

        var (from, to) = (Position, CityWarMap.GetCellCenterWorld(next));
        SetDir(to);
        camera.TweenMoveTo(to, StepSeconds);
        SoundManager.GetInstance().PlayOneshotSound("step-light");
        Tween.Value(0, 1, StepSeconds, share => Position = Vector2.Lerp(from, to, share))
            .WithEase(Ease.Linear).Unscaled().OwnedBy(_move).OnComplete(() => Walk(path, onComplete));
    }
}
