namespace Game.Modes.Lord;

/// <param name="row">How the list or profile that led here shows the player.</param>
public sealed class UILordPlayerInfoModel(ServerRank row, LordSlaveInfo relation) : UIModel
{
    public ServerRank serverRank { get; } = row;

    public LordSlaveInfo lordSlaveInfo { get; } = relation;
}
