namespace Game.Assets;

/// <summary>Turns the names that tables and features hold into assets of the packed content.</summary>
public sealed class ResourceManager : SingletonObject<ResourceManager>
{
    public const string DefineFile = GameConstants.DefineFileName + ".json";

    private const string DesaturateShader = "UI/UIDesaturate";

    public ResourceManager()
    {
        var text = LoadAssetsByResouces<string>(DefineFile)
            ?? throw new FileNotFoundException($"{GameContent.PathOf(DefineFile)} is missing. Build the game to pack its content.");
        GameDefine = GameDefineJson.Read(text);
        GameConstants.DEBUG_MODEL = GameDefine.debug_mode;
    }

    public GameDefineJson GameDefine { get; }

    /// <summary>The asset, or null after one log line; see <see cref="LoadAssetsByResouces"/> for the kinds.</summary>
    public T? LoadAssets<T>(string? name) where T : class =>
        string.IsNullOrEmpty(name) ? null : LoadAssetsByResouces<T>(name) ?? Missing<T>(name);

    public T? LoadAssets<T>(string? name, out T? value) where T : class => value = LoadAssets<T>(name);

    /// <summary>Calls back in the next frame, or at once without bundles; with null when there is no such asset.</summary>
    public void LoadAssets<T>(string? name, Action<T?>? callback) where T : class
    {
        if (GameConstants.UseBundle)
        {
            Stage.Post(Load);
        }
        else
        {
            Load();
        }

        void Load()
        {
            T? asset = null;
            Guard.Run(() => asset = string.IsNullOrEmpty(name) ? null : LoadAssetsByResouces<T>(name), name);
            callback?.Invoke(asset);
        }
    }

    /// <summary>
    /// A sprite, sound, view file, figure, effect or a template of one by name, or the text or bytes of a packed file by path; null,
    /// without a log line, when missing.
    /// </summary>
    public T? LoadAssetsByResouces<T>(string name) where T : class => (T?)Find(typeof(T), name);

    /// <summary>Sprite names are unique in the whole game, so the atlas that a table names beside them plays no part.</summary>
    public Sprite? LoadSpriteImage(string? atlasName, string? spriteName) => LoadAssets<Sprite>(spriteName);

    /// <summary>One named group of a drawing.</summary>
    public Sprite? LoadSpreteFromImage(string imageName, string spriteName) =>
        Art.Find($"{imageName}/{spriteName}") ?? Missing<Sprite>($"{imageName.ToLowerInvariant()}[{spriteName}]");

    /// <summary>A new material that draws a picture without colour.</summary>
    public Material GetUIDesaturateMaterial() => new(Shader.Find(DesaturateShader) ?? Shader.Plain);

    private static object? Find(Type kind, string name) => kind switch
    {
        _ when kind == typeof(Sprite) => Art.Find(name),
        _ when kind == typeof(SoundClip) => SoundLibrary.Find(name),
        _ when kind == typeof(Markup) => ViewFiles.Find(name),
        _ when kind == typeof(FigureModel) => Figures.Find(name),
        _ when kind == typeof(ParticleEffect) => Effects.Find(name),
        _ when kind == typeof(ObjectTemplate) => ObjectTemplate.Find(name),
        _ when kind == typeof(SpriteAtlas) => new SpriteAtlas(name),
        _ when kind == typeof(string) => PackedFile(name) is { } path ? File.ReadAllText(path) : null,
        _ when kind == typeof(byte[]) => PackedFile(name) is { } path ? File.ReadAllBytes(path) : null,
        _ => throw new NotSupportedException($"{kind.Name} is not a kind of asset."),
    };

    private static string? PackedFile(string name) =>
        Settings.IsPlainRelativePath(name) && GameContent.PathOf(name) is var path && File.Exists(path) ? path : null;

    private static T? Missing<T>(string name) where T : class
    {
        if (GameConstants.UseBundle)
        {
            Log.ErrorOnce("Can Not Load Asset " + name);
        }

        return null;
    }
}
