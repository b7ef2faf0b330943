/// <summary>How a land looks on the street: its layers of scenery and the light on its houses and figures.</summary>
[Table("land_look")]
public sealed record LandLook(int ID, string Layers, string Houses, string Figures, string RoadTop, string RoadBottom)
{
    public Color HouseTint => Color.Parse(Houses);

    public Color FigureTint => Color.Parse(Figures);
}
