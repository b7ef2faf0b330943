namespace Game.Roles;

/// <summary>The body of every team picker: a strip of places on the mode's ground, and the cards to fill them from.</summary>
public sealed class LineupBoard : Widget
{
    private const float GlideSeconds = 0.25f;
    private const float LeastStreet = 716;
    private const float ButtonRow = 156;
    private static readonly Vector2 SheetFrame = new(68, 50);

    /// <summary>A tap on a taken place, with the hero who stands there.</summary>
    public Signal<int> PlaceTapped { get; } = new();

    /// <summary>The view file of the place that the team stands in.</summary>
    public string Ground
    {
        get;
        set
        {
            field = value;
            Parts.Ground.Show(value);
        }
    } = "";

    public RoleCardList Cards => Parts.Cards;

    private LineupBoardComponents Parts => field ??= LineupBoardComponents.Bind(this);

    /// <param name="numbered">How many places, from the first on, name their turn in the fight.</param>
    public void ShowPlaces(IReadOnlyList<int> lineup, int places, int numbered = 0)
    {
        Parts.Places.Count = places;
        foreach (var (index, place) in Parts.Places.Index())
        {
            var turn = index < numbered ? Localization.Format("据点战斗上阵key01", index + 1) : "";
            place.Root.Name = $"Place{index}";
            ShowPlace(place.Root, lineup, index, turn);
        }
    }

    /// <summary>Brings a place into the middle of the strip, as far as the strip moves.</summary>
    public void GlideTo(int index)
    {
        if (index >= 0 && index < Parts.Places.Count)
        {
            Parts.Strip.GlideTo(Parts.Strip.OffsetCentering(Parts.Places[index].Root), GlideSeconds);
        }
    }

    // The street takes whatever height the cards leave.
    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        var room = Size - new Vector2(0, LeastStreet + ButtonRow) - SheetFrame;
        Parts.Sheet.Height = Cards.FitInto(room) + SheetFrame.Y;
    }

    private void ShowPlace(FigureStand stand, IReadOnlyList<int> lineup, int index, string turn)
    {
        if (index >= lineup.Count)
        {
            stand.ShowFree(isNext: index == lineup.Count, turn);
            stand.Clicked.Set(Cards.PlayEntrance);
            return;
        }

        var roleID = lineup[index];
        stand.ShowFigure(RoleTableDatas.GetInstance().GetRoleTableData(roleID)?.spineAsset ?? "", turn);
        stand.Clicked.Set(() => PlaceTapped.Raise(roleID));
    }
}
