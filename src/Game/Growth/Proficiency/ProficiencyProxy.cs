/*
 * Binds the mastery store to cache index 0 and RTSProficiency.
 */
namespace Game.Growth;

public sealed class ProficiencyProxy() : ProficiencyStore<ProficiencyProxy, RTSProficiency>(topIndex: 0)
{
    protected override KwdDictionary<int, int> Levels => Data.Data;
}
