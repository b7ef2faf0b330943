/*
 * Feeds arena players to a list, row by row through Fill, and can fold a long one behind a line
 * that calls SetModels again without folding. Fill reads _players, _type and _isEnabled, so these
 * are kept here and set before the list is refreshed. Later changes go straight to the rows on
 * screen, through ShownPlayers.
 */
namespace Game.Modes.Arena;

/// <summary>A list of players of the arena. A long one may be folded to its first rows.</summary>
public sealed class UIArenaPlayerListSubview : Widget
{
    private const int FoldedRows = 5;

    private List<UIArenaPlayerModel> _players = [];
    private ArenaFromType _type;
    private bool _isEnabled = true;
    private float _sinceRefresh;

    public Action<UIArenaPlayerModel>? AttackCallback { get; set; }

    public float RowHeight { get; set; }

    /// <summary>
    /// OfType leaves out the line with the unfold button, which is no player.
    /// </summary>
    private IEnumerable<UIArenaPlayerSubview> ShownPlayers =>
        Parts.List.ShownRows.OfType<UIArenaPlayerListSubviewComponents.Line>().Select(line => line.Row);

    private UIArenaPlayerListSubviewComponents Parts => field ??= UIArenaPlayerListSubviewComponents.Bind(this);

    public void SetModels(List<UIArenaPlayerModel> players, ArenaFromType type, bool showMoreButton = false)
    {
        (_players, _type) = (players, type);
        // Folding starts at 6 players: 5 rows and the button line, so 6 items, of which index 5
        // gets the other template. With 5 or fewer there is nothing to hide.
        var isFolded = showMoreButton && players.Count > FoldedRows;
        var count = isFolded ? FoldedRows : players.Count;
        var row = Parts.List.UseTemplate<UIArenaPlayerListSubviewComponents.Line>(Fill);
        var more = Parts.List.UseTemplate<UIArenaPlayerListSubviewComponents.More>(FillMore);
        Parts.List.RefreshItemList(
            isFolded ? count + 1 : count, isResetPos: true, index => index < count ? new(row, RowHeight) : new(more));
        Parts.List.Cascade();
    }

    /// <summary>Hides the buttons while the server is being asked.</summary>
    public void EnableAttackButtons(bool enabled)
    {
        // Kept for rows that are filled later, which take it in Fill.
        _isEnabled = enabled;
        foreach (var row in ShownPlayers)
        {
            row.EnableAttackButton(enabled);
        }
    }

    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        _sinceRefresh += seconds;
        if (_sinceRefresh >= 1)
        {
            // Starting again from 0 drops the remainder, so a long frame still causes a single
            // refresh.
            _sinceRefresh = 0;
            foreach (var row in ShownPlayers)
            {
                row.Refresh();
            }
        }
    }

    private void Fill(UIArenaPlayerListSubviewComponents.Line line, int index)
    {
        line.Row.AttackCallback = AttackCallback;
        line.Row.SetModel(_players[index], _type);
        line.Row.EnableAttackButton(_isEnabled);
    }

    private void FillMore(UIArenaPlayerListSubviewComponents.More line, int index) =>
        line.Unfold.Clicked.Set(() => SetModels(_players, ArenaFromType.Rank));
}
