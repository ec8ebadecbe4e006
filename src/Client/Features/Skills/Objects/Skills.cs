namespace Qel.Objects;

/// <summary>All skills of a unit.</summary>
public class Skills
{
    public Skill? active_;
    public Skill? active2_;
    public List<Skill?> passive_ = [];
    public Skill? ultimate_;
    public Skill? rank_;
    public Skill? line_;
    public List<Skill?> potentiality_ = [null, null, null, null, null, null];

    public Skill? Active { get => active_; set => active_ = value; }
    public Skill? Active2 { get => active2_; set => active2_ = value; }
    public Skill? Ultimate { get => ultimate_; set => ultimate_ = value; }
    public Skill? Rank { get => rank_; set => rank_ = value; }
    public Skill? Line { get => line_; set => line_ = value; }
}
