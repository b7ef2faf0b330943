namespace Game.Modes.Lord;

public sealed class UILordPlayerInfoModel(LordSlaveInfo relation) : UIModel
{
    public LordSlaveInfo lordSlaveInfo { get; } = relation;
}
