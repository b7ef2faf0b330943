namespace Game.Growth;

/// <summary>Lists the chance of each grade, then every trait.</summary>
public sealed class UITraitDescView : UIBaseView<UITraitDescComponents>
{
    protected override void RefreshLocalizationFunction()
    {
        var types = TraitTableData.ByType;
        Ui.Blocks.Show([.. types.Prepend(types[0]).Index()], (block, entry) =>
        {
            var isChances = entry.Index == 0;
            block.Title.Key = isChances ? "trait_chances" : entry.Item[0].CellName;
            block.Lines.Show([.. entry.Item.OrderBy(trait => isChances ? trait.ID : -trait.ID)], (line, trait) =>
            {
                line.Grade.Show(trait.Grade);
                line.Letter.Text = trait.GradeLetter;
                line.Words.Text = isChances ? trait.Chance : trait.Text;
            });
        });
    }
}
