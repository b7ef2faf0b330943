namespace Game.Battle;

/// <summary>A look that mimics a unit and can never be hit; it shows the active member where several roles share one unit.</summary>
public sealed class RenderSprite
{
    public RenderSprite(int sprID, int tableId)
    {
        (SpriteID, TableId) = (sprID, tableId);
        go = new Node($"RenderSpriteID{sprID}");
        graphic = new GraphicManager(Rows<SpriteRow>.Get(tableId), go);
        graphic.SetDir(GraphicManager.DIR.RIGHT);
    }

    /// <summary>The unit it mimics.</summary>
    public int SpriteID { get; }

    public int TableId { get; }

    public Node go { get; }

    public GraphicManager graphic { get; }

    public void Update()
    {
        if (Battlefield.Sprites?.GetSprite(SpriteID) is { } unit)
        {
            go.Position = unit.go.Position;
            graphic.Mimic(unit.graphic);
        }
    }

    public void Release()
    {
        go.KillTweens();
        go.Destroy();
    }
}
