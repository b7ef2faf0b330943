namespace Game.UI;

/// <summary>A draw among places whose outcome a server decides.</summary>
/// <param name="request">Asks the server, and answers with the key of the place, or with null when the player has none.</param>
public sealed class UIUniversalRandomModel(
    string title, string desc, IReadOnlyList<string> keys, Action<Action<string?>> request, Action onDrawn) : UIModel
{
    public string titleKey { get; } = title;

    public string descKey { get; } = desc;

    public IReadOnlyList<string> othersKeyList { get; } = keys;

    public Action<Action<string?>> RequestAction { get; } = request;

    public Action RequestCBAction { get; } = onDrawn;
}
