/*
 * Binds the mastery store to cache index 1 and RTSProficiencyBreak.
 */
namespace Game.Growth;

public sealed class ProficiencyBreakProxy() : ProficiencyStore<ProficiencyBreakProxy, RTSProficiencyBreak>(topIndex: 1)
{
    protected override KwdDictionary<int, int> Levels => Data.Data;
}
