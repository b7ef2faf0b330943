namespace Game.Save;

/// <summary>
/// Derives the password of the operation log when it is opened. All it needs lies beside the game, so it keeps honest people honest
/// and no more: store no secret in the log.
/// </summary>
public static class DBPassword
{
    private const string Picture = "archive/kwd_db_secret.png";

    public static string Create()
    {
        var picture = ResourceManager.GetInstance().LoadAssetsByResouces<byte[]>(Picture)
            ?? throw new FileNotFoundException($"{Picture} is missing from the game's content.");
        var text = SDKConfig.ArchivePasswordBase + Convert.ToBase64String(picture);
        return string.Concat(text.AsSpan(4, 4), text.AsSpan(20, 3), text.AsSpan(text.Length - 10, 5));
    }
}
