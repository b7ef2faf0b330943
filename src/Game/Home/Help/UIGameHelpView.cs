/*
 * Shows the help table as sections of questions with foldable answers. Loading groups the rows
 * once; opening resets the scroll position and folding and wires the headers, while the
 * localization refresh fills in the texts and wires the questions. Both walk the same sections, so
 * the folding state lives in the widgets alone.
 */
namespace Game.Home;

/// <summary>The help: sections of questions, whose answers unfold at a tap. It opens with all sections open and answers shut.</summary>
public sealed class UIGameHelpView : UIBaseView<UIGameHelpComponents>
{
    private const float OpenArrowDegrees = 90;

    private List<HelpTableData[]> _sections = [];

    /// <summary>
    /// Sections and their rows keep the order of the table; nothing sorts them by Order.
    /// </summary>
    protected override void OnLoadedFunction() =>
        _sections = [.. Rows<HelpTableData>.All.GroupBy(row => row.GroupId).Select(rows => rows.ToArray())];

    protected override void OnOpenFunction()
    {
        Ui.List.Offset = Vector2.Zero;
        Ui.Sections.Show(_sections, (section, rows) =>
        {
            // The count comes before Unfold, which loops over the entries to shut their answers.
            section.Entries.Count = rows.Length;
            section.Header.Clicked.Set(() => Unfold(section, !section.Body.Active));
            Unfold(section, isOpen: true);
        });
    }

    protected override void RefreshLocalizationFunction() => Ui.Sections.Show(_sections, (section, rows) =>
    {
        section.Number.Text = $"{rows[0].GroupId}";
        section.Title.Text = UIGameHelp.Format(rows.LastOrDefault(row => row.Order == 1)?.TextKey ?? "");
        section.Entries.Show(rows, ShowEntry);
    });

    private static void Unfold(UIGameHelpComponents.Section section, bool isOpen)
    {
        Turn(section.Arrow, section.Body, isOpen);
        // Answers shut whichever way the section turns, so a reopened section shows questions
        // only.
        foreach (var entry in section.Entries)
        {
            Turn(entry.Arrow, entry.Answer, isOpen: false);
        }
    }

    private static void Turn(Widget arrow, Widget content, bool isOpen)
    {
        content.Active = isOpen;
        arrow.LocalRotation = isOpen ? OpenArrowDegrees : 0;
    }

    private static void ShowEntry(UIGameHelpComponents.Entry entry, HelpTableData row)
    {
        entry.Root.Name = $"Entry{row.Id}";
        entry.Root.Clicked.Set(() => Turn(entry.Arrow, entry.Answer, !entry.Answer.Active));
        // Row 3 of group 2 reads "2.3".
        entry.Number.Text = $"{row.GroupId}.{row.Order}";
        entry.Title.Text = UIGameHelp.Format(row.SubTextKey);
        // Despite its name, SubTextValue is looked up as a key; without a text it is shown as it
        // stands.
        entry.Answer.Text = UIGameHelp.Format(row.SubTextValue);
    }
}
