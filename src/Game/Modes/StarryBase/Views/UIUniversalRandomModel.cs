namespace Game.Modes.StarryBase;

/// <summary>A draw among rooms whose outcome a server decides.</summary>
public sealed class UIUniversalRandomModel(string titleKey, string descKey) : UIModel
{
    public string titleKey { get; } = titleKey;

    public string descKey { get; } = descKey;

    /// <summary>The name of the room obtained.</summary>
    public string selectedKey { get; set; } = "";

    public List<string> othersKeyList { get; set; } = [];

    /// <summary>Asks the server, which may also say no or nothing at all.</summary>
    public required Action<Action<bool, RoomData>> RequestAction { get; init; }

    /// <summary>Names the rooms once the number of the one obtained is known.</summary>
    public required Action<UIUniversalRandomModel, int> SetTextAction { get; init; }

    /// <summary>Goes on from there.</summary>
    public required Action<bool, RoomData> RequestCBAction { get; init; }
}
