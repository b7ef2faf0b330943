/// <summary>The themed activity's copy of the progress, which plugs itself in through <see cref="SystemsManager.Theme"/>.</summary>
public interface IThemeSystems : IProgressSystems
{
    /// <summary>The role that grows on the main ladders inside the running theme; 0 while no theme runs.</summary>
    int SpecialRoleID { get; }

    void OnRisingStarPackageBought(string payID);
}
