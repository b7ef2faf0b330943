namespace Engine.Drawing;

/// <summary>Has a place in the drawing order of the field: by layer, then order, then foot point if wanted, then tree order.</summary>
public abstract class Sortable : Component
{
    /// <summary>One of the names given to <see cref="SortingLayers.Define"/>.</summary>
    public string SortingLayer { get; set; } = SortingLayers.Default;

    public int Order { get; set; }

    /// <summary>Among equals, what stands lower on the field is drawn later, and after all that does not sort by foot.</summary>
    public bool SortsByFoot { get; set; }
}
