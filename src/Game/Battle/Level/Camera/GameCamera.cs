namespace Game.Battle;

/// <summary>The one camera of the field, framed for the mode being played.</summary>
public sealed class GameCamera : SingletonObject<GameCamera>
{
    private Type _type;

    public GameCamera()
    {
        SortingLayers.Define(
            StreetScenery.LayerName, Building.LayerName, "MiddleSpoilLayer2", "SpriteBaseLayer", SortingLayers.Default, "Effect", "HUD",
            CameraEffect.LayerName);
        Camera = new Node("Lens", Node).Add(new Camera());
        AdaptToMode(Type.Slime);
    }

    public enum Type
    {
        Original = 0,

        /// <summary>The street of a level.</summary>
        Slime = 1,
        CityWar = 2,
        MonsterStomp = 3,
    }

    /// <summary>The stand that is moved along the street; the camera itself hangs below it and may shake.</summary>
    public Node Node { get; } = new("MainCamera");

    public Camera Camera { get; }

    public void AdaptToMode(Type type)
    {
        (_type, Node.Position) = (type, Vector2.Zero);
        FollowWindowHeight();
    }

    [GameStep(GamePhase.LevelEntering, 5)]
    private void FrameStreet() => AdaptToMode(Type.Slime);

    [GameStep(GamePhase.Logic, 7)]
    private void FollowWindowHeight()
    {
        Camera.Size = StreetLayout.HalfHeight;
        Node.Position = Node.Position with { Y = _type == Type.Slime ? StreetLayout.CameraY : 0 };
    }
}
