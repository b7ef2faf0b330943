namespace Game.Battle;

/// <summary>The one door through which units, skills and trees reach the rest of the game. It answers outside a level too.</summary>
public static class Battlefield
{
    private static readonly Rect RestingView = Rect.FromCenter(Vector2.Zero, new Vector2(22.5f, 40));

    public static ThemeProgress Theme { get; } =
        (ThemeProgress)Activator.CreateInstance(AssemblyIndex.ClassesBelow(typeof(ThemeProgress)).Single())!;

    public static IBattleLevel? Level => GameServer.GetInstance().BattleLevel;

    public static ISpriteHelper? Sprites => GameServer.GetInstance().SpriteHelper;

    public static RoleSprite? Role => Level?.Role;

    public static ReadOnlySpan<PartnerSprite?> Partners => GameServer.GetInstance().partners;

    public static Rect View => Level?.View ?? RestingView;

    /// <summary>The copy of the player's progress that is being played.</summary>
    public static IProgressSystems Systems => SystemsManager.Current;

    public static RoleProperty? MainRoleProperty => Systems.MainRoleProperty;

    public static bool IsThemeRunning => PropertyManager.GetInstance().IsInTheme;

    public static bool IsAsleep => GameServer.GetInstance().inSleepMode;

    /// <summary>Whether the player lets the role use its slot skills by itself.</summary>
    public static bool AutoRelease =>
        IsThemeRunning ? Theme.AutoReleaseSkill : Player.GetInstance().Skill_autoRelease;

    public static void Shake(float duration, float strength) => Level?.Shake(duration, strength);

    /// <summary>Plays a sound from a place in the street.</summary>
    public static void PlaySound(string? name, Vector2 place)
    {
        if (!string.IsNullOrEmpty(name) && SoundManager.GetInstance() is { soundMute: false } sounds)
        {
            sounds.PlayOneshotSound(name, isOnField: true, Math.Clamp((place.X - View.Center.X) / (View.Width / 2), -1, 1));
        }
    }
}
