namespace Game.Core;

/// <summary>The line of text, or text key, shown while the archive loads.</summary>
public sealed class UILoadArchiveModel(Func<string>? getDescription) : UIModel
{
    public string Description => getDescription?.Invoke() ?? "";
}
