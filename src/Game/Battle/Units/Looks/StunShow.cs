namespace Game.Battle;

/// <summary>Shows the stun that a unit's tree counts down.</summary>
public sealed class StunShow(BaseSprite unit)
{
    private const float SoldierSize = 2.7f;

    private StunLook? _look;
    private EffectEntity? _effect;

    /// <summary>Called on every tick of the stun. A boss only ever sees stars.</summary>
    public void Show(StunLook look)
    {
        look = unit is MonsterSprite { IsBoss: true } ? StunLook.Stars : look;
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
        unit.graphic.Motion?.HeldAt = 0;
    }

    private void Begin(StunLook look)
    {
        _look = look;
        unit.RemoveEffect(_effect);
        _effect = look.Effect.Length > 0 ? Surround(look) : unit.AddEffect(UnitEffects.Stun, DummyConfig.Top);
        unit.graphic.Motion?.HeldAt = look.Lift;
    }

    private EffectEntity? Surround(StunLook look)
    {
        var place = unit.go.ToLocal(unit.dummyConfig.GetDummpPos(DummyConfig.Center));
        var effect = unit.AddEffect(look.Effect, place + new Vector2(0, look.Lift));
        effect?.transform?.SetScale(Math.Max(unit.Border.Size.X, unit.Border.Size.Y) / SoldierSize);
        return effect;
    }
}
