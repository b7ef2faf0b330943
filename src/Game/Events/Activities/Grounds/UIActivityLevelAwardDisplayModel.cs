/*
 * Carries the two gained amounts to the award view, with an optional callback that the view
 * invokes on closing.
 */
namespace Game.Events.Activities;

/// <summary>Two amounts that were gained.</summary>
public sealed class UIActivityLevelAwardDisplayModel(int num_0, int num_1, Action? onViewCloseCB) : UIModel
{
    public int num_0 { get; } = num_0;

    public int num_1 { get; } = num_1;

    public Action? onViewCloseCB { get; } = onViewCloseCB;
}
