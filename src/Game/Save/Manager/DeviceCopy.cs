using SaveBundle = Game.Save.RTSManager.SaveBundle;

namespace Game.Save;

/// <summary>The save on this device. One preference holds that of whoever played last; other accounts' saves wait beside it.</summary>
internal static class DeviceCopy
{
    private const string GuestsKey = "guests";

    private static (string Packed, Task<SaveBundle?> Reading)? _ahead;

    // The accounts that guests have had on this device, the latest last.
    private static IEnumerable<string> Guests => Preferences.GetString(GuestsKey).Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Has an idle core read the copy of whoever played last, who is most likely about to play again.</summary>
    public static void ReadAhead()
    {
        var packed = Preferences.GetString(RTSManager.SAVE_BUNDLE_KEY);
        _ahead = (packed, Background.Run(() =>
        {
            var last = SaveBundle.Unpack(packed, "device");
            ModulesAhead.ReadQuietly(last?.Modules ?? []);
            return last;
        }));
    }

    /// <summary>Whether a guest has played here who has not deleted their account, so that there should be a save.</summary>
    public static bool HasHadGuests => Guests.Any();

    public static DeviceCopies Read(string userID, bool isGuest)
    {
        var packed = Preferences.GetString(RTSManager.SAVE_BUNDLE_KEY);
        var isAhead = _ahead is { } ahead && ReferenceEquals(ahead.Packed, packed);
        var last = isAhead ? _ahead!.Value.Reading.Result : SaveBundle.Unpack(packed, "device");
        _ahead = null;
        var isDamaged = Preferences.TakeDamageReport(RTSManager.SAVE_BUNDLE_KEY) || (last == null && packed != "");
        if (last?.UserID == userID)
        {
            return new(last, FormerGuest: null, isDamaged);
        }

        // It may hold progress that never reached the server, and this login is about to write over it.
        if (!string.IsNullOrEmpty(last?.UserID))
        {
            Preferences.SetString(WaitingKey(last.UserID), packed);
        }

        // Older versions did not note who was a guest, and every player of theirs was one.
        if (!Preferences.HasKey(GuestsKey))
        {
            Preferences.SetString(GuestsKey, last?.UserID);
        }

        Preferences.Flush();
        var own = Waiting(userID);
        var formerGuest = own == null ? Guests.Reverse().Select(Waiting).FirstOrDefault(copy => copy != null) : null;
        return new(own, formerGuest, isDamaged) { Last = isGuest ? last : null };
    }

    public static void Write(string packed)
    {
        Preferences.SetString(RTSManager.SAVE_BUNDLE_KEY, packed);
        Preferences.Save();
    }

    /// <summary>Remembers whose copy the next guest may play on, should this one's account be lost.</summary>
    public static void RememberGuest(string userID)
    {
        Preferences.SetString(GuestsKey, string.Join(' ', Guests.Where(guest => guest != userID).Append(userID)));
        Preferences.Save();
    }

    /// <summary>Forgets the copy that waits for an account, once another account plays it on.</summary>
    public static void EndWaiting(string userID) => Preferences.DeleteKey(WaitingKey(userID));

    /// <summary>Keeps a save that cannot be loaded, or only in part, where no later one replaces it, for somebody to look at.</summary>
    public static void SetAside(SaveBundle unreadable)
    {
        Preferences.SetString($"{RTSManager.SAVE_BUNDLE_KEY}_unreadable", unreadable.Pack());
        Preferences.Flush();
    }

    public static void Delete(string userID)
    {
        Preferences.DeleteKey(RTSManager.SAVE_BUNDLE_KEY);
        EndWaiting(userID);

        // Nobody misses the saves of earlier guests that this one played on.
        Preferences.SetString(GuestsKey, string.Join(' ', Guests.Where(guest => Waiting(guest) != null)));
        Preferences.Flush();
    }

    private static SaveBundle? Waiting(string userID) => SaveBundle.Unpack(Preferences.GetString(WaitingKey(userID)), "device");

    private static string WaitingKey(string userID) => $"{userID}_{RTSManager.SAVE_BUNDLE_KEY}";
}
