/*
 * Hands the breakthrough window its relic and the callback to run after a successful breakthrough.
 */
namespace Game.Growth;

public sealed class UIRemainBreakthroughModel(RemainMember selected, Action onDone) : UIModel
{
    public RemainMember selected { get; } = selected;

    public Action OnDone { get; } = onDone;
}
