namespace Game.Assets;

/// <summary>What an <see cref="AsyncGameObject"/> stands for.</summary>
public enum AgoCreateType
{
    /// <summary>A node that exists already.</summary>
    Hierarchy = 0,

    /// <summary>An instance of an object template.</summary>
    Asset = 1,

    /// <summary>A named child inside an instance that has not arrived yet.</summary>
    AssetChild = 2,
}
