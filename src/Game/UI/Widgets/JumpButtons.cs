namespace Game.UI;

public static class JumpButtons
{
    /// <summary>Makes a button the way into a feature; where no jump leads there, the button is not shown.</summary>
    public static void JumpsTo(this Button button, string systemId, object? args = null)
    {
        button.Active = UIManagerExtension.LeadsTo(systemId);
        button.Clicked.Set(() => UIManagerExtension.InterfaceJumpFunction(systemId, args));
    }
}
