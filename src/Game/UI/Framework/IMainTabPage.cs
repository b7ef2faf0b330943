namespace Game.UI;

/// <summary>For a view behind a tab of the dock that takes an argument. Any other such view needs only its name.</summary>
public interface IMainTabPage
{
    /// <summary>The model for the argument of <see cref="MSG_UI_SWITCH_MAIN_TOGGLE"/>; treat one of a foreign type like none.</summary>
    UIModel? ModelFor(object? argument);
}
