namespace Game.Core;

/// <summary>Holds player data, and drops it when the account is switched.</summary>
public interface IChangeUser
{
    void ChangeUser();
}
