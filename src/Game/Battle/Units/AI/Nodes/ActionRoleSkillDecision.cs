using BehaviorTree;

namespace Game.Battle;

/// <summary>Chooses any ready skill before a normal attack; of those, the third and the second get their chance first.</summary>
public sealed class ActionRoleSkillDecision : ActionBase
{
    private const float LowestDraw = 0.0001f;

    // For each normal attack, the tuning key of the attribute that holds its chance.
    private static readonly string[] OddsKeys = ["", "PlayerGeneralAttack2Odds", "PlayerGeneralAttack3Odds"];

    private readonly List<(int SkillID, float Odds)> _readyAttacks = [];

    protected override ResultType DoAction()
    {
        var ids = UsableSkills(ReleaseType.SEQUENTIAL);
        TakeNormalAttacks(ids);
        ToReleaseID = ids.Count > 0 ? Rng.Pick(ids) : DrawNormalAttack();
        return ResultType.Success;
    }

    private void TakeNormalAttacks(List<int> ids)
    {
        _readyAttacks.Clear();
        var attacks = GameServer.GetInstance().TableCache.RoCacheData.GetNormalAttacks(Owner.TableId);
        for (var i = 0; i < Math.Min(attacks.Length, OddsKeys.Length); i++)
        {
            if (ids.Remove(attacks[i]))
            {
                var hasOdds = Tuning.TryGetIntConfig(OddsKeys[i], out var attribute);
                _readyAttacks.Add((attacks[i], hasOdds ? Owner.SpriteProperties[attribute].ToClip() : 1));
            }
        }
    }

    private int DrawNormalAttack()
    {
        for (var i = _readyAttacks.Count - 1; i >= 0; i--)
        {
            if (_readyAttacks[i].Odds + Rng.Range(LowestDraw, 1) > 1)
            {
                return _readyAttacks[i].SkillID;
            }
        }

        return NoSkill;
    }
}
