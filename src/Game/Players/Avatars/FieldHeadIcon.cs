namespace Game.Players;

/// <summary>A player's portrait on the field, as over a house of a board; it keeps its size whatever picture arrives.</summary>
public sealed class FieldHeadIcon : Component
{
    private const float PortraitSize = 232;

    private PlayerLook? _shown;

    public SpriteRenderer Portrait => field ??= Node.Add(new SpriteRenderer { Size = new Vector2(PortraitSize) });

    public void Show(PlayerLook player)
    {
        player = _shown = player.Current;
        Portrait.Sprite = UICommonTools.GetAvatarSprite(HeadProxy.AvatarTableData.AvatarType.HeadIcon, player.HeadIconId);
        AvatarPictures.GetInstance().WhenReady(player, picture => Portrait.Sprite = _shown == player ? picture : Portrait.Sprite);
    }
}
