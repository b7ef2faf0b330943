namespace Game.Battle;

/// <summary>What the player has done in a level so far.</summary>
public interface ILevelReminderProxy
{
    /// <summary>Whether the level was ever entered.</summary>
    bool HadReminded(int levelID);

    /// <summary>Whether the level was entered but never passed.</summary>
    bool IsOnlyVisit(int levelID);

    int PassCount(int levelID);
}
