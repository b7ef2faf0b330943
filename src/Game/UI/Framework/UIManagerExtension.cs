namespace Game.Home;

/// <summary>The ways to the main screen and on to every feature, for whoever stands below them; home knows where they lead.</summary>
public static partial class UIManagerExtension
{
    /// <summary>Whether a pop-up may open that the player did not ask for; not in a run that skips the story.</summary>
    public static partial bool MayInterrupt { get; }

    /// <summary>Whether a jump to this id leads anywhere, be it still locked.</summary>
    public static partial bool LeadsTo(string systemID);

    /// <summary>Takes the player to a feature from anywhere, or says why not.</summary>
    public static partial bool InterfaceJumpFunction(string systemID, object? args = null);

    public static partial void CloseAllViewsWithoutDefaultMainViews();

    /// <summary>Opens a screen over the main one, in place of all that lies there.</summary>
    public static void GoTo<TView>(UIModel? model = null) where TView : UIBaseView
    {
        CloseAllViewsWithoutDefaultMainViews();
        UIManager.GetInstance().Open<TView>(model);
    }
}
