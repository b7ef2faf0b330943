/*
 * Carries a rocket run's damage and its award counts, keyed by item id.
 */
namespace Game.Modes.Dungeons;

public sealed class UIRocketInstanceAwardDispalyModel(OperationData damage, IReadOnlyDictionary<int, long> awards) : UIModel
{
    public OperationData damageAmountOD { get; } = damage;

    public IReadOnlyDictionary<int, long> awardPropID_CountDic { get; } = awards;
}
