namespace Game.Battle;

/// <summary>Shows the stun that a unit's tree counts down.</summary>
public sealed class StunShow(BaseSprite unit)
{
    private const float SoldierSize = 2.7f;

    private StunLook? _look;
    private EffectEntity? _effect;

    /// <summary>Called on every tick of the stun. A steadfast unit only ever sees stars.</summary>
    public void Show(StunLook look)
    {
        look = unit.IsSteadfast ? StunLook.Stars : look;
        var isNew = !ReferenceEquals(look, _look);
        if (isNew)
        {
            Begin(look);
        }

        // A skill that was queued before the stun plays its own clip in between.
        if (isNew || unit.graphic.GetAnimName() == SpriteAniConfigs.SpineAniIdle)
        {
            unit.graphic.PlayAnim(unit.graphic.Figure?.HasClip(look.Clip) == true ? look.Clip : SpriteAniConfigs.SpineAniStun, loop: true);
        }
    }

    public void End()
    {
        if (_look == null)
        {
            return;
        }

        unit.RemoveEffect(_effect);
        (_look, _effect) = (null, null);
        unit.graphic.PlayAnim(SpriteAniConfigs.SpineAniIdle);

        // A flyer that was beaten on the road does not take off again.
        unit.Displacement.LiftTo(unit.IsDying ? Math.Min(0, unit.Displacement.Lift) : 0);
    }

    private void Begin(StunLook look)
    {
        _look = look;
        unit.RemoveEffect(_effect);
        _effect = look.Effect.Length > 0 ? Surround(look.Effect) : unit.AddEffect(UnitEffects.Stun, DummyConfig.Top);
        unit.Displacement.LiftTo(look.Grounds ? WayToTheRoad() : look.Lift);
    }

    private EffectEntity? Surround(string effectName)
    {
        var effect = unit.AddEffect(effectName, DummyConfig.Center);
        effect?.transform?.SetScale(Math.Max(unit.Border.Size.X, unit.Border.Size.Y) / SoldierSize);
        return effect;
    }

    private float WayToTheRoad() => unit.SpriteType == GameConstants.SPRITE_TYPE_BIOLOGY_PLANE && Battlefield.Role is { } role
        ? unit.Displacement.Lift + role.go.Position.Y - unit.Border.Bounds.Y
        : 0;
}
