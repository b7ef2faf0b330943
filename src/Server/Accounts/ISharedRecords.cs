namespace Server.Accounts;

/// <summary>A service that keeps several players in one record, where deleting an account's rows does not reach them.</summary>
public interface ISharedRecords
{
    /// <summary>Called in the transaction that deletes the player's account, right before it.</summary>
    void Forget(long userId);
}
