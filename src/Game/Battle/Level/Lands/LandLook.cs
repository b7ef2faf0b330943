namespace Game.Battle;

/// <summary>How a land looks on the street: its scenery, the houses behind the pavement, and the light on houses and figures.</summary>
[Table("land_look")]
public sealed record LandLook(
    int ID, string Layers, string Houses, string Figures, string RoadTop, string RoadBottom, string[] Neighbours, string Haze)
{
    public Color HazeColor => Color.Parse(Haze);

    public Color HouseTint => Color.Parse(Houses);

    public Color FigureTint => Color.Parse(Figures);
}
