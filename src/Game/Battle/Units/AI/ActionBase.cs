using BehaviorTree;

namespace Game.Battle;

/// <summary>An action of a unit's tree. A public subclass can be named in a tree file without further ado.</summary>
public abstract class ActionBase : NodeAction, IDemoBTNode
{
    protected const int NoSkill = -1;

    private const int NoUnit = -1;

    protected BTBase btBase { get; private set; } = null!;

    protected BaseSprite Owner => btBase.Owner;

    protected static BTTableDataCache Tuning => GameServer.GetInstance().BTTableCache;

    protected int ToReleaseID
    {
        get => btBase.GetParameterValue(BTParameterDefine.ToReleaseID, NoSkill);
        set => btBase.UpdateParameter(BTParameterDefine.ToReleaseID, value);
    }

    public void SetBtBase(BTBase btBase) => this.btBase = btBase;

    /// <summary>The unit's skills of a release type that could be used now; none once it is dying.</summary>
    protected List<int> UsableSkills(ReleaseType releaseType) => Owner.skillManager?.GetUsableIds(releaseType) ?? [];

    /// <summary>One step at the unit's walking speed; succeeds on arrival.</summary>
    protected ResultType WalkTo(Vector2 target, bool staysInView)
    {
        var speed = Owner.SpriteProperties[GameConstants.COMBAT_ATTRIBUTE_MOVING_SPEED_WALK].ToFloat();
        return SpriteMoveHelper.Move(Owner, target, Math.Max(0, speed), Time.Delta, staysInView) ? ResultType.Success : ResultType.Running;
    }

    protected ResultType WalkToX(float x) => WalkTo(Owner.go.Position with { X = x }, staysInView: true);

    protected BaseSprite? MoveTarget() =>
        Battlefield.Sprites?.GetSprite(btBase.GetParameterValue(BTParameterDefine.MoveTargetID, NoUnit));

    protected ResultType SetMoveTarget(Vector2? point)
    {
        if (point is { } target)
        {
            btBase.UpdateParameter(BTParameterDefine.MoveTargetPosX, target.X);
            btBase.UpdateParameter(BTParameterDefine.MoveTargetPosY, target.Y);
        }

        return ResultOf(point != null);
    }
}
