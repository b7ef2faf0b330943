using BehaviorTree;

namespace Game.Battle;

/// <summary>
/// Succeeds, with that defender as the target, when the nearest one in view stands beyond the unit's reach. It waits for one who is
/// still coming, and fails when there is one within reach or none at all.
/// </summary>
public sealed class ActionTeamSetTarget : ActionBase
{
    private static readonly int Defenders = UnitLayers.Mask("Enemy", "Plane", "Building");

    private readonly List<BoxCollider> _inView = [];

    protected override ResultType DoAction()
    {
        if (GetNearest(out var gap) is not { } nearest || gap <= Owner.Row.StandOff)
        {
            return ResultType.Fail;
        }

        btBase.UpdateParameter(BTParameterDefine.MoveTargetID, nearest.SpriteID);
        return nearest.graphic.GetAnimName() == SpriteAniConfigs.SpineAniWalk ? ResultType.Running : ResultType.Success;
    }

    private BaseSprite? GetNearest(out float gap)
    {
        Overlap.Box(Battlefield.View, Defenders, _inView);
        var own = Owner.Border.Bounds;
        BoxCollider? nearest = null;
        gap = float.MaxValue;
        foreach (var collider in _inView)
        {
            if (BorderHelper.GapX(own, collider.Bounds) is var distance && distance < gap)
            {
                (nearest, gap) = (collider, distance);
            }
        }

        return ProxyHelper.UnitOf(nearest?.Node);
    }
}
