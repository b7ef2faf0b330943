namespace Game.Modes.Fishing;

public sealed class UIFishTackleModel(TackleType type) : UIModel
{
    public TackleEntity Entity => TackleEntity.Of(type);
}
