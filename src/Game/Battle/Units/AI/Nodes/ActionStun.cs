using BehaviorTree;

namespace Game.Battle;

/// <summary>Succeeds for as long as the unit is stunned. A new stun can lengthen the present one but never shorten it.</summary>
public sealed class ActionStun : ActionBase
{
    private StunLook _look = StunLook.Stars;

    protected override ResultType DoAction()
    {
        var wasStunned = btBase.GetParameter(BTParameterDefine.Stun) is { boolValue: true };
        var left = wasStunned ? (btBase.GetParameter(BTParameterDefine.StunTime)?.floatValue ?? 0) - Time.Delta : -1;
        if (Owner.AIBlackBoard.TakeStun() is { } request && request.Seconds > left)
        {
            (left, _look) = request;
        }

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
