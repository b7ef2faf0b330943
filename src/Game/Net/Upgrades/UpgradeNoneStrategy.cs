namespace Game.Net;

/// <summary>The client is up to date.</summary>
public sealed class UpgradeNoneStrategy : IUpgradeProcess
{
    public void Execute(UpgradeResponse ur, Action action) => action();
}
