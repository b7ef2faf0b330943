/*
 * Builds all its blocks in one pass over the trait types, with the block of chances made from the
 * same rows as the trait blocks.
 */
namespace Game.Growth;

/// <summary>Lists the chance of each grade, then every trait.</summary>
public sealed class UITraitDescView : UIBaseView<UITraitDescComponents>
{
    protected override void RefreshLocalizationFunction()
    {
        var cache = GameServer.GetInstance().TableCache.TrCacheData;
        var types = cache.GetOrderedTypeIDs();
        // The first type goes in twice: types 1, 2, 3 become 1, 1, 2, 3, and the leading entry
        // lists chances instead of texts.
        Ui.Blocks.Show([.. types.Prepend(types[0]).Index()], (block, entry) =>
        {
            var isChances = entry.Index == 0;
            var traits = cache.GetOrderedIDs(entry.Item);
            block.Title.Key = isChances ? "抽卡概率界面文字key03" : Rows<TraitTableData>.Get(traits[0]).CellName;
            block.Lines.Show([.. isChances ? traits : traits.Reverse()], (line, id) =>
            {
                var trait = Rows<TraitTableData>.Get(id);
                line.Grade.Show(trait.Grade);
                line.Letter.Text = trait.GradeLetter;
                line.Words.Text = isChances ? UITraitHelper.GetDescOfPercentage(id) : trait.Text;
            });
        });
    }
}
