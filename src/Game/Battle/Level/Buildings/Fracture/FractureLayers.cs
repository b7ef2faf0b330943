namespace Game.Battle;

/// <summary>What touches what: a house keeps to the pavement, while pieces thrown to the front fall past it onto the road.</summary>
public static class FractureLayers
{
    public static readonly int Element = Layers.Index("FractureElement");
    public static readonly int Debris = Layers.Index("FractureDebris");
    public static readonly int Ground = Layers.Index("Ground");
    public static readonly int Road = Layers.Index("Road");

    public static readonly int OnPavement = (1 << Element) | (1 << Ground);
    public static readonly int OnRoad = (1 << Debris) | (1 << Road);
}
