namespace Game.Battle;

/// <summary>Marks each unit with the skills that hit it, acts on the marks once a frame, and clears them.</summary>
public sealed class SpriteFlagCenter : ILevelComponent
{
    private readonly Scope _scope = new();

    public SpriteFlagCenter() =>
        MSG_SKILL_DAMAGE.Listen(_scope, (skillId, id) => Battlefield.Sprites?.GetSprite(id)?.SpriteFlag.DamagedBySkill(skillId));

    public void Update() => ClearFlags(actFirst: true);

    public void Reset() => ClearFlags(actFirst: false);

    public void Release() => _scope.Dispose();

    private static void ClearFlags(bool actFirst)
    {
        if (Battlefield.Sprites is not { } sprites)
        {
            return;
        }

        foreach (var sprite in sprites.GetAllSprites())
        {
            if (actFirst)
            {
                DyingFlyBySkillHelper.Check(sprite);
            }

            sprite.SpriteFlag.Reset();
        }
    }
}
