namespace Engine;

public partial class Node
{
    /// <summary>The node at a path of child names such as "content/icon".</summary>
    public Node? Find(ReadOnlySpan<char> path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        foreach (var child in _children)
        {
            if (name.SequenceEqual(child.Name))
            {
                return slash < 0 ? child : child.Find(path[(slash + 1)..]);
            }
        }

        return null;
    }

    /// <summary>The first node of that name anywhere below, direct children first.</summary>
    public Node? Search(string name)
    {
        if (Find(name) is { } direct)
        {
            return direct;
        }

        foreach (var child in _children)
        {
            if (child.Search(name) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>This node if it is of the type, or else its first component that is.</summary>
    public T? Get<T>() where T : class
    {
        if (this is T self)
        {
            return self;
        }

        foreach (var component in _components)
        {
            if (component is T found)
            {
                return found;
            }
        }

        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The nearest match on this node or above it.</summary>
    public T? GetAbove<T>() where T : class => Get<T>() ?? Parent?.GetAbove<T>();

    /// <summary>The first match on this node or below it, depth first.</summary>
    public T? GetBelow<T>(bool includeInactive = false) where T : class
    {
        var found = Get<T>();
        for (var i = 0; found is null && i < _children.Count; i++)
        {
            if (includeInactive || _children[i].Active)
            {
                found = _children[i].GetBelow<T>(includeInactive);
            }
        }

        return found;
    }

    /// <summary>All nodes and components of a type on this node and below it, depth first.</summary>
    public List<T> GetAllBelow<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        CollectBelow(found, includeInactive);
        return found;
    }

    public void CollectBelow<T>(List<T> found, bool includeInactive = false) where T : class
    {
        if (this is T self)
        {
            found.Add(self);
        }

        foreach (var component in _components)
        {
            if (component is T match)
            {
                found.Add(match);
            }
        }

        foreach (var child in _children)
        {
            if (includeInactive || child.Active)
            {
                child.CollectBelow(found, includeInactive);
            }
        }
    }
}
