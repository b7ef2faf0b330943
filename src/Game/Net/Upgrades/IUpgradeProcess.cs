namespace Game.Net;

/// <summary>What to do about one kind of answer to the version check.</summary>
public interface IUpgradeProcess
{
    /// <summary>Calls <paramref name="action"/> when, and if, the start-up may go on.</summary>
    void Execute(UpgradeResponse ur, Action action);
}
