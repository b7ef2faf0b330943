namespace Game.Save;

/// <summary>Hears that the user is connected with another device.</summary>
public interface IKWDKickOutListener
{
    /// <summary>The other device was there first, and this one has not been let in.</summary>
    void OnUseAlreadyLogin();

    /// <summary>The other device has taken over.</summary>
    void OnKickOut();
}
