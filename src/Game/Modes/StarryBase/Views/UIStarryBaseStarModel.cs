/*
 * Tells UIStarryBaseStarView which star to show; the view looks up the holder itself.
 */
namespace Game.Modes.StarryBase;

public sealed class UIStarryBaseStarModel(StarryStar star) : UIModel
{
    public StarryStar Star { get; } = star;
}
