namespace Game.Assets;

/// <summary>Adding it gives the node a capsule collider.</summary>
public sealed class AsyncCapsuleCollider(AsyncGameObject owner) : AsyncComponent<CapsuleCollider>(owner);
