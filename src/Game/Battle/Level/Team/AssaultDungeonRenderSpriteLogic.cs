namespace Game.Battle;

/// <summary>Gives the unit that a team shares the look of the member who fights in it.</summary>
/// <remarks>It changes the unit's own figure, so that wings, effects and bars stay with it.</remarks>
public sealed class AssaultDungeonRenderSpriteLogic : ILevelComponent
{
    private readonly Scope _scope = new();

    private AssaultDungeonRenderSpriteLogic() => MSG_CREATE_RENDER_ROLE.Listen(_scope, CreateSprite);

    public void Release() => _scope.Dispose();

    [GameStep(GamePhase.Start, 11, 4)]
    private static void Register() => BattleHooks.GetInstance().LevelComponents.Add(() => new AssaultDungeonRenderSpriteLogic());

    private static void CreateSprite(int spriteID, int tableID)
    {
        if (Battlefield.Sprites?.GetSprite(spriteID)?.graphic.Figure is not { } figure)
        {
            return;
        }

        var (clip, loops) = (figure.ClipName, figure.Loop);
        if (figure.Load(Rows<SpriteRow>.Get(tableID).ResourcesName) && clip != null)
        {
            figure.Play(clip, loops);
        }
    }
}
