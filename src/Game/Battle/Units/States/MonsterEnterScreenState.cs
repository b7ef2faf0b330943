namespace Game.Battle;

/// <summary>A monster whose row asks for it walks a set distance into the area before it starts to fight.</summary>
public sealed class MonsterEnterScreenState() : State<BaseSprite>(SpriteStateConstants.StateID_MonsterEnter)
{
    private const int EntryConfigID = 9;

    private Vector2 _aim;
    private float _speed;

    public bool HasArrived { get; private set; }

    public override void Entry(BaseSprite owner, object? parameter)
    {
        HasArrived = owner.Row.BornMove != 1;
        if (!HasArrived)
        {
            _speed = BaseConfig.Float(EntryConfigID, 2, fallback: 1);
            _aim = owner.go.Position with { X = AimX((MonsterSprite)owner, inset: BaseConfig.Float(EntryConfigID, 1, fallback: 1)) };
        }
    }

    public override void Update(BaseSprite owner) =>
        HasArrived = HasArrived || SpriteMoveHelper.Move(owner, _aim, _speed, Time.Delta, isLimitInScr: false);

    // The whole box comes in, not only the point the monster stands on.
    private static float AimX(MonsterSprite monster, float inset)
    {
        var hasBox = monster.Border.IsRunning;
        if (monster.Begin.X > (Battlefield.Level?.AreaMiddle ?? 0))
        {
            var right = monster.Begin.X - inset;
            return hasBox && BorderHelper.HasPointAtRightToPos(monster, right) ? BorderHelper.GetPivotXByAlignRight(right, monster) : right;
        }

        var left = monster.Begin.X + inset;
        return hasBox && BorderHelper.HasPointAtLeftToPos(monster, left) ? BorderHelper.GetPivotXByAlignLeft(left, monster) : left;
    }
}
