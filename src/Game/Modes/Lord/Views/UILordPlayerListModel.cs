namespace Game.Modes.Lord;

/// <summary>The players that one of the two lists opens with.</summary>
public sealed class UILordPlayerListModel(List<SlavePlayerInfo> players) : UIModel
{
    public List<SlavePlayerInfo> PlayerList { get; } = players;
}
