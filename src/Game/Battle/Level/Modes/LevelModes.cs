/// <summary>
/// Where the features with levels of their own plug into level play. A feature implements the interface of this folder that names it
/// and registers from a start-up step: <c>LevelModes.Register&lt;IMode&gt;(this)</c>.
/// </summary>
public sealed class LevelModes : SingletonObject<LevelModes>
{
    private readonly Dictionary<Type, object> _modes = [];

    public static void Register<T>(T mode)
        where T : class => GetInstance()._modes[typeof(T)] = mode;

    public static T? Find<T>()
        where T : class => GetInstance()._modes.GetValueOrDefault(typeof(T)) as T;

    /// <summary>Whether a level of this type loops or goes on to its boss; a theme keeps its own answer.</summary>
    public static int ModeOf(int levelType) => levelType switch
    {
        GameConstants.LEVEL_TYPE_MAIN => LevelHelper.GetInstance().CurrentEpisodeMode,
        GameConstants.LEVEL_TYPE_ACTIVITY_THEME => ActivityThemeProxy.Run.CurrentEpisodeMode,
        _ => GameConstants.LEVEL_MODEL_SEQUENCE,
    };
}
