/*
 * Plays out a bank game that the model has already decided. Which safe the player picks has no
 * influence: the nth safe opened shows the nth prize, and the game ends when the prizes run out.
 * Each opening redraws all safes and prize lines from the list of opened safes, and the last one
 * pays what has been owed since the deal.
 */
namespace Game.Modes.Manor;

/// <summary>The bank's safes: the player opens them until one prize has shown three times.</summary>
public sealed class UIManorBankGPView : UIBaseView<UIManorBankGPComponents, UIManorBankGPModel>
{
    private const long LingerMilliseconds = 2000;

    // The safes in the order in which they were opened.
    private readonly List<int> _opened = [];

    private bool IsOver => _opened.Count == Model.Prizes.Count;

    public override UIModel CreateSample() => new UIManorBankGPModel([1, 2, 1, 3, 2, 1], [300, 600, 1500]);

    protected override void OnOpenFunction()
    {
        _opened.Clear();
        Refresh();
        Ui.Safes.Parent.Cascade();
    }

    private static string IconOf(int prize) => BaseConfig.Text(ManorConfig.BankIcons, prize);

    private void Refresh()
    {
        Ui.Safes.Show([.. Enumerable.Range(0, UIManorBankGPModel.Cards)], (safe, index) =>
        {
            // An unopened safe has index -1, which yields the default 0; prizes count from 1, so 0
            // means closed. With safes 7 and 2 opened in that order, safe 2 shows the second
            // prize.
            var prize = Model.Prizes.ElementAtOrDefault(_opened.IndexOf(index));
            safe.Root.Name = $"Safe{index}";
            safe.Picture.Show(prize > 0 ? IconOf(prize) : "manor-safe");
            safe.Picture.SetScale(prize > 0 ? 0.75f : 1);
            // Only at the end, so that the winning prize is not given away early.
            safe.Won.Active = IsOver && prize == Model.Prizes[^1];
            safe.Root.Clicked.Set(() => OpenSafe(index));
        });
        Ui.Prizes.Show([.. Model.Awards.Index()], (line, award) =>
        {
            // Counts among the prizes shown so far. Award indexes start at 0 and prizes at 1,
            // hence the shift.
            var found = Model.Prizes.Take(_opened.Count).Count(prize => prize == award.Index + 1);
            Image[] marks = [line.First, line.Second, line.Third];
            foreach (var (index, mark) in marks.Index())
            {
                mark.Show(IconOf(award.Index + 1));
                mark.Alpha = index < found ? 1 : 0.3f;
            }

            line.Amount.Text = $"{award.Item}(x{ManorSystem.GetInstance().ODDS})";
        });
    }

    private void OpenSafe(int index)
    {
        // An opened safe must not be added twice, or it would use up a prize without showing it.
        if (IsOver || _opened.Contains(index))
        {
            return;
        }

        _opened.Add(index);
        Refresh();
        Ui.Safes[index].Root.PopIn(from: 0.5f);
        SoundManager.GetInstance().PlayOneshotSound(IsOver ? "wheel-win" : "card-draw");
        if (IsOver)
        {
            var line = Ui.Prizes[Model.Prizes[^1] - 1].Root;
            line.Bump();
            // The debt was recorded by Deal, so a game left before this point is still paid by
            // ManorMapSystem on the next visit.
            ManorPurse.PayOwed(line.Position);
            OpenScope.After(LingerMilliseconds, CloseSelf);
        }
    }
}
