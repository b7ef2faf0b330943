namespace Game.Home;

/// <summary>For a view behind a tab of the dock that takes an argument or can be empty. Any other such view needs only its name.</summary>
public interface IMainTabPage
{
    /// <summary>Without content the tab is left out of the dock.</summary>
    bool HasContent => true;

    /// <summary>The model for the argument of <see cref="MSG_UI_SWITCH_MAIN_TOGGLE"/>; treat one of a foreign type like none.</summary>
    UIModel? ModelFor(object? argument) => null;
}
