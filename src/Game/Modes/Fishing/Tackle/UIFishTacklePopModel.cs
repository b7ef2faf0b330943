/*
 * Carries a tackle type and looks its piece up on each read.
 */
namespace Game.Modes.Fishing;

public sealed class UIFishTacklePopModel(TackleType type) : UIModel
{
    public TackleEntity Entity => TackleEntity.Of(type);
}
