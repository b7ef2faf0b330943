namespace Game.Meta;

/// <summary>The front of a small shop: an awning, and the keeper behind it.</summary>
public sealed class ShopStall : Widget
{
    private ShopStallComponents Parts => field ??= ShopStallComponents.Bind(this);

    public string Keeper { set => Parts.Keeper.Figure = value; }

    public Color Wall { set => (Parts.Wall.Color, Parts.Wall.BottomColor) = (value, Color.Lerp(value, Color.White, 0.6f)); }
}
