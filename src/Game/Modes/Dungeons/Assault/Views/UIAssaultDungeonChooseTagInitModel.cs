/*
 * Carries what should happen once the greeting closes, or null for nothing.
 */
namespace Game.Modes.Dungeons;

public sealed class UIAssaultDungeonChooseTagInitModel(Action? onClose = null) : UIModel
{
    public Action? OnClose { get; } = onClose;
}
