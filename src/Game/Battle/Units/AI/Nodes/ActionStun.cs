using BehaviorTree;

namespace Game.Battle;

/// <summary>Succeeds for as long as the unit is stunned. A new stun can lengthen the present one but never shorten it.</summary>
public sealed class ActionStun : ActionBase
{
    private StunLook _look = StunLook.Stars;

    protected override ResultType DoAction()
    {
        var wasStunned = btBase.GetParameterValue(BTParameterDefine.Stun, false);
        var left = wasStunned ? btBase.GetParameterValue(BTParameterDefine.StunTime, 0f) - Time.Delta : -1;
        if (Owner.AIBlackBoard.TryGetStunTime(out var time, out var look) && time > left)
        {
            (left, _look) = (time, look);
        }

        Owner.AIBlackBoard.ClearStun();
        if (left >= 0)
        {
            btBase.UpdateParameter(BTParameterDefine.Stun, true);
            btBase.UpdateParameter(BTParameterDefine.StunTime, left);
            Owner.StunShow.Show(_look);
        }
        else if (wasStunned)
        {
            btBase.UpdateParameter(BTParameterDefine.Stun, false);
            Owner.StunShow.End();
        }

        return ResultOf(left >= 0);
    }
}
