/*
 * Writes the character files for the languages and checks which files exist and how their
 * character sets relate.
 */
using Game.Debug;

namespace Game.Tests.Debug;

public sealed class TextFileTests : IDisposable
{
    private readonly TestGame _game = TestGame.Light();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheCharacterFilesHoldWhatEachLanguageNeeds()
    {
        new CharacterFiles(new UITestLocalizationTextModel()).UpdateAllFiles();

        // Directory order is not fixed, so the names are sorted by ordinal value, independent of
        // culture.
        string[] files = [.. Directory.GetFiles(CharacterFiles.Folder).Select(Path.GetFileName).Order(StringComparer.Ordinal)!];
        Assert.Equal(
            ["all_characters.txt", "en_all_characters.txt", "en_tc_all_characters.txt", "ja_all_characters.txt", "ja_pure_characters.txt",
            "kr_all_characters.txt", "kr_pure_characters.txt", "tc_all_characters.txt"], files);
        var (all, both, pure) = (Read("all"), Read("en_tc_all"), Read("kr_pure"));
        Assert.Contains('∞', all);
        Assert.Contains('한', pure);
        // The pure Korean set shares nothing with the English and Chinese one, and the full set
        // must contain both.
        Assert.Empty(both.Intersect(pure));
        Assert.Empty(both.Union(pure).Except(all));
    }

    private static string Read(string name) => File.ReadAllText(Path.Combine(CharacterFiles.Folder, $"{name}_characters.txt"));
}
