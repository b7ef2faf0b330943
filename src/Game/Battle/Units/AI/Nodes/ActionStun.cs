using BehaviorTree;

/// <summary>Succeeds for as long as the unit sees stars. A new stun can lengthen the present one but never shorten it.</summary>
public sealed class ActionStun : ActionBase
{
    protected override ResultType DoAction()
    {
        var request = Owner.AIBlackBoard.TakeStun();
        if (btBase.GetParameter(BTParameterDefine.Stun) is { boolValue: true })
        {
            var left = (btBase.GetParameter(BTParameterDefine.StunTime)?.floatValue ?? 0) - Time.Delta;
            return ResultOf(GoOn(Math.Max(left, request ?? left)));
        }

        if (request is not { } seconds)
        {
            return ResultType.Fail;
        }

        btBase.UpdateParameter(BTParameterDefine.Stun, true);
        btBase.UpdateParameter(BTParameterDefine.StunTime, seconds);
        Owner.AddEffect(UnitEffects.Stun, DummyConfig.Top);
        Owner.graphic.PlayAnim(SpriteAniConfigs.SpineAniStun);
        return ResultType.Success;
    }

    private bool GoOn(float secondsLeft)
    {
        if (secondsLeft >= 0)
        {
            btBase.UpdateParameter(BTParameterDefine.StunTime, secondsLeft);
            return true;
        }

        btBase.UpdateParameter(BTParameterDefine.Stun, false);
        Owner.RemoveEffect(UnitEffects.Stun);
        Owner.graphic.PlayAnim(SpriteAniConfigs.SpineAniIdle);
        return false;
    }
}
