namespace Game.Save;

/// <summary>What the archive manager needs of the game server and of the login.</summary>
public interface IArchiveServer
{
    /// <summary>Empty while nobody is logged in.</summary>
    string UserID { get; }

    string Country { get; }

    /// <summary>Whether the account is that of this device's guest, whom a server knows by the device alone.</summary>
    bool IsGuest { get; }

    /// <summary>Whether the account lives on this device alone, beside its save, so that nobody else can have saved for it.</summary>
    bool IsOnThisDevice { get; }

    /// <summary>Calls back once, in a later frame, with the reply or with null after a logged failure.</summary>
    void Post(string api, Dictionary<string, string> fields, Action<string?> onReply);
}
