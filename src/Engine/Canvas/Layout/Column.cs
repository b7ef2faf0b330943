namespace Engine.Canvas;

/// <summary>Children from top to bottom, as wide as the column unless they have a width.</summary>
public class Column : Stack
{
    public Column() : base(along: 1) => Stretch = true;
}
