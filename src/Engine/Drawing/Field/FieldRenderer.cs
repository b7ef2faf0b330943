/*
 * Paints the node tree once per running camera. For each one, PaintTree collects a level's visuals
 * and sorting groups into a shared list, sorts that stretch and draws it, calling itself for a
 * group so that its contents stay together. The view and culling mask are fields set before each
 * walk, so painting must not overlap on one renderer.
 */
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>Draws the visuals of the field through every running camera, in their sorting order.</summary>
public sealed class FieldRenderer
{
    /// <summary>
    /// Art runs downwards and the world upwards, hence the minus; the camera's matrix flips y back.
    /// </summary>
    private static readonly Matrix3x2 ArtToWorld = Matrix3x2.CreateScale(1 / Visual.PixelsPerUnit, -1 / Visual.PixelsPerUnit);

    private readonly List<Entry> _entries = [];
    private Matrix3x2 _view;
    private int _cullingMask;

    public void Paint(Painter painter) => Paint(painter, new Rect(Vector2.Zero, Screen.Size));

    /// <summary>Draws only within an opening, in design pixels.</summary>
    public void Paint(Painter painter, Rect opening)
    {
        if (opening.IsEmpty)
        {
            return;
        }

        foreach (var camera in Camera.Running)
        {
            (_view, _cullingMask) = (camera.WorldToScreenMatrix, camera.CullingMask);
            (painter.Transform, painter.Alpha) = (Matrix3x2.Identity, 1);
            // The clip is in design pixels, so the transform a previous camera's visuals left
            // behind must be reset first.
            painter.PushClip(camera.ScreenArea.Intersect(opening));
            if (camera.Background is { } background)
            {
                painter.Fill(camera.ScreenArea, 0, background, background);
            }

            PaintTree(painter, Stage.Root, Stage.Root.Alpha);
            painter.PopClip();
        }

        (painter.Transform, painter.Alpha) = (Matrix3x2.Identity, 1);
    }

    // Groups nest by using the end of the same list.
    private void PaintTree(Painter painter, Node top, float alpha)
    {
        // Entries before this index belong to enclosing groups that are still being drawn.
        var first = _entries.Count;
        Collect(top, alpha);
        var end = _entries.Count;
        // The span is taken after collecting, because adding to the list can move its storage.
        CollectionsMarshal.AsSpan(_entries)[first..].Sort();
        for (var i = first; i < end; i++)
        {
            // Read from the list each time, since a nested group adds entries while this loop
            // runs. With a level at 0 to 5, a group uses 5 and up, then removes them again.
            var entry = _entries[i];
            if (entry.Item is Visual visual)
            {
                (painter.Transform, painter.Alpha) = (ArtToWorld * visual.Node.CurrentMatrix() * _view, entry.Alpha);
                // A visual that throws is logged, and the loop goes on to the next.
                Guard.Run(static it => it.visual.Draw(it.painter), (visual, painter), visual);
            }
            else
            {
                PaintTree(painter, entry.Item.Node, entry.Alpha);
            }
        }

        _entries.RemoveRange(first, end - first);
    }

    /// <summary>
    /// Sorting groups are looked for on children, not on the starting node; otherwise a group
    /// painting its own node would add itself without end.
    /// </summary>
    private void Collect(Node node, float alpha)
    {
        for (var i = 0; i < node.Components.Count; i++)
        {
            // The mask judges this node's visuals alone; children are still visited and judged by
            // their own layers.
            if (node.Components[i] is Visual { IsRunning: true } visual && Layers.Contains(_cullingMask, node.Layer))
            {
                Add(visual, alpha);
            }
        }

        for (var i = 0; i < node.Children.Count; i++)
        {
            var child = node.Children[i];
            if (!child.Active || child.OnCanvas || child.Alpha <= 0)
            {
                continue;
            }

            if (child.Get<SortingGroup>() is { IsRunning: true } group)
            {
                // Alpha multiplies down the tree: 0.5 inside 0.5 gives 0.25.
                Add(group, alpha * child.Alpha);
            }
            else
            {
                Collect(child, alpha * child.Alpha);
            }
        }
    }

    private void Add(Sortable item, float alpha)
    {
        // A lower foot draws later and covers what stands behind: y 2 gives -2, y -3 gives 3.
        // Items not sorted by foot come before those in the same layer and order.
        var depth = item.SortsByFoot ? -item.Node.Position.Y : float.NegativeInfinity;
        _entries.Add(new Entry(item, alpha, SortingLayers.RankOf(item.SortingLayer), item.Order, depth, _entries.Count));
    }

    private readonly record struct Entry(Sortable Item, float Alpha, int Layer, int Order, float Depth, int Place) : IComparable<Entry>
    {
        public int CompareTo(Entry other)
        {
            if (Layer != other.Layer)
            {
                return Layer.CompareTo(other.Layer);
            }

            if (Order != other.Order)
            {
                return Order.CompareTo(other.Order);
            }

            // Sort is not stable, so the place in the list settles ties and keeps tree order.
            return Depth.Equals(other.Depth) ? Place.CompareTo(other.Place) : Depth.CompareTo(other.Depth);
        }
    }
}
