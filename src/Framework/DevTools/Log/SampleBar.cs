/*
 * Draws one frame's data as a row of icon and text pairs, and keeps the finished texts so that
 * drawing the same sample again formats nothing.
 */
namespace CommonGameModule.Debugger;

/// <summary>A row that shows all data of one frame.</summary>
internal sealed class SampleBar(ReporterLook look, SampleFact[] facts)
{
    private Sample? displayedSample;
    private string[] texts = [];

    public void Draw(Rect area, Sample? sample)
    {
        using (Gui.BeginArea(area, look.OddRowStyle))
        {
            if (sample is not { } known)
                return;
            // Sample is a record struct, so its fields are compared by value. The first known
            // sample differs from the initial null, which fills texts before the loop reads it.
            if (displayedSample != known)
            {
                displayedSample = known;
                texts = SampleFact.GetSampleTexts(facts, known);
            }

            using (Gui.BeginRow(size: new GuiSize(Height: area.Height)))
            {
                for (var i = 0; i < facts.Length; i++)
                {
                    Gui.Label(facts[i].Icon, look.IconStyle, new GuiSize(look.LayoutUnit.X));
                    Gui.Label(texts[i], look.SingleLineStyle);
                    Gui.Space(look.LayoutUnit.X);
                }

                Gui.FlexibleSpace();
            }
        }
    }
}
