/*
 * Tells UIPlayerAttributeMsgView which copy of the progress to read; fixed once created.
 */
namespace Game.Battle;

/// <summary>Whose attributes to list.</summary>
public sealed class UIPlayerAttributeMsgModel(UIPlayerAttributeMsgModel.eLevelType levelType) : UIModel
{
    public enum eLevelType
    {
        CommonType = 0,
        ActivityThemeType = 1,
    }

    public eLevelType levelType { get; } = levelType;
}
