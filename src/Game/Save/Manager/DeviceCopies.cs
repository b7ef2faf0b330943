using SaveBundle = Game.Save.RTSManager.SaveBundle;

namespace Game.Save;

/// <summary>What this device has for a login: the account's own copy or, without one, that of the guest who played here before.</summary>
internal sealed record DeviceCopies(SaveBundle? Own, SaveBundle? FormerGuest = null, bool IsDamaged = false)
{
    /// <summary>Another account's copy, which a guest may choose to play on where a shared server knows nothing of them.</summary>
    public SaveBundle? Last { get; init; }

    /// <summary>The copy that the player has chosen, which then counts before all others.</summary>
    public SaveBundle? Chosen { get; init; }

    /// <summary>The copy that is played on, or null when the server's is.</summary>
    /// <param name="remote">The server's copy.</param>
    /// <param name="isBranch">Whether the own copy began as this very server copy and has not been uploaded since.</param>
    /// <param name="isOnThisDevice">Whether the account lives here alone, so that no other device can have saved for it.</param>
    public SaveBundle? PlayedOn(SaveBundle remote, bool isBranch, bool isOnThisDevice)
    {
        var isNewAccount = remote.UUID == SaveBundle.NewAccount;
        if (Chosen != null)
        {
            return Chosen;
        }

        if (Own == null)
        {
            // The guest's account was lost and had to be made anew, or an older one has been found again.
            var isSamePlayer = isNewAccount || (FormerGuest?.UUID == remote.UUID && !IsOlder(FormerGuest, remote));
            return isOnThisDevice && isSamePlayer ? FormerGuest : null;
        }

        if (isBranch || (isOnThisDevice && (isNewAccount || !IsOlder(Own, remote))))
        {
            return Own;
        }

        var continues = !isNewAccount && Own.UUID == remote.UUID && !(remote.TimeStamp > 0 && IsOlder(Own, remote));
        return continues ? Own : null;
    }

    private static bool IsOlder(SaveBundle? local, SaveBundle remote) => local?.TimeStamp < remote.TimeStamp;
}
