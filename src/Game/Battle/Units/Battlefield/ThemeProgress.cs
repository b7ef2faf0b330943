namespace Game.Battle;

/// <summary>The fair's copy of the progress, on which its own levels are played. The class that keeps it is found by this one.</summary>
public abstract class ThemeProgress
{
    public abstract IProgressSystems Systems { get; }

    public abstract int CurrentEpisodeID { get; set; }

    /// <summary>Whether the level loops or goes on.</summary>
    public abstract int CurrentEpisodeMode { get; set; }

    public abstract bool AutoReleaseSkill { get; set; }

    public abstract int CurrentRoleID { get; }

    /// <summary>The hero whom only this theme lends.</summary>
    public abstract int SpecialRoleID { get; }

    /// <summary>Leads the player to the theme; false while there is none to play.</summary>
    public abstract bool TryEnter();

    /// <summary>Reports the purchase of a hero's star package, and counts what is paid while the theme runs.</summary>
    public abstract void BookStarPackage(string paymentID);
}
