/*
 * Builds one line for each entry of Lessons on loading and plays their entrance on opening; the Go
 * button just closes the view.
 */
namespace Game.Modes.Urban;

/// <summary>Explains the map at the start of the first chapter.</summary>
public sealed class UIUrbanFirstEnterView : UIBaseView<UIUrbanFirstEnterComponents>
{
    /// <summary>
    /// A further entry becomes a further line without other changes.
    /// </summary>
    private static readonly (string Icon, string Key)[] Lessons =
    [
        ("urban-cloud", "urban_lesson_walk"),
        ("foe-soldier", "urban_lesson_fight"),
        ("icon-chest", "urban_lesson_goal"),
    ];

    protected override void OnLoadedFunction()
    {
        Ui.Go.Clicked.Add(CloseSelf);
        Ui.Lessons.Show(Lessons, (line, lesson) =>
        {
            line.Icon.Show(lesson.Icon);
            line.Words.Key = lesson.Key;
        });
    }

    protected override void OnOpenFunction() => Ui.Lessons.Parent.Cascade();
}
