namespace Game.Growth;

/// <summary>Puts a pair of wings on the back of a figure in the street. They turn and end with it.</summary>
public static class WingGraphicManager
{
    private const string Mount = "wings";
    private const float SpanInHeights = 1.0f;

    // From the figure's feet, in its height: it looks left, so its back is to the right.
    private static readonly Vector2 Shoulders = new(0.05f, 0.42f);

    /// <summary>They show once this player has the feature, and follow this player's display switch.</summary>
    public static void Attach(Figure? wearer, int wingID)
    {
        if (wearer != null && Rows<WingAvatarTableData>.Find(wingID) is { assetName.Length: > 0 } skin)
        {
            SystemManagement.WhenOpen(SystemIds.Wings, wearer.Node.Scope, () => Show(wearer, skin.assetName));
        }
    }

    private static void Show(Figure wearer, string drawing)
    {
        var back = wearer.Follow(Mount);
        var wings = new Figure(drawing) { Order = wearer.Order - 1, Color = wearer.Color };
        var place = Shoulders * wearer.Size.Y / Visual.PixelsPerUnit;
        var node = new Node(drawing, back) { LocalPosition = place - back.LocalPosition, Active = WingProxy.GetInstance().DisplayWing };
        node.SetScale(SpanInHeights * wearer.Size.Y / wings.Size.X);
        node.Add(wings);
        MSG_WING_SWITCH_DISPALY.Listen(back.Scope, isShown => node.Active = isShown);
    }
}
