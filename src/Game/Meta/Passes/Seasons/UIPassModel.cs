namespace Game.Meta;

/// <summary>Opens a season's screen; at a login it begins with the season's hero.</summary>
public sealed class UIPassModel : UIModel
{
    public bool login { get; init; }
}
